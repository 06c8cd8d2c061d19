using SkiaSharp;

namespace BrassKey.Engine.Host;

/// <summary>The surface of a window.</summary>
internal interface IScreen : IDisposable
{
    /// <summary>Whether <see cref="Show"/> waits for the display's next picture.</summary>
    bool OnDisplay { get; }

    /// <summary>The graphics card; null where there is none.</summary>
    GRContext? Card { get; }

    /// <summary>The canvas for the next picture.</summary>
    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="changed">Where the picture differs from the last one. Comes back as what is to be drawn on this canvas.</param>
    SKCanvas Begin(int width, int height, ref IReadOnlyList<SKRectI> changed);

    /// <param name="changed">What was drawn.</param>
    void Show(IReadOnlyList<SKRectI> changed);
}
