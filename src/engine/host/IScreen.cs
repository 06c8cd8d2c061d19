using SkiaSharp;

namespace BrassKey.Engine.Host;

/// <summary>The surface of a window.</summary>
public interface IScreen : IDisposable
{
    /// <summary>Whether <see cref="Show"/> waits for the display's next picture.</summary>
    bool OnDisplay { get; }

    /// <summary>The canvas for the next picture, in pixels.</summary>
    SKCanvas Begin(int width, int height);

    void Show();
}
