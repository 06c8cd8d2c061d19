using SkiaSharp;

namespace BrassKey.Engine.Host;

/// <summary>The surface of a window.</summary>
public interface IScreen : IDisposable
{
    /// <summary>Whether <see cref="Show"/> waits for the display's next picture.</summary>
    bool OnDisplay { get; }

    /// <summary>The canvas for the next picture, in pixels. It still shows the last one, unless it is a new canvas.</summary>
    SKCanvas Begin(int width, int height, out bool isNew);

    /// <param name="changed">Where the picture isn't the one that was shown last.</param>
    void Show(SKRectI changed);
}
