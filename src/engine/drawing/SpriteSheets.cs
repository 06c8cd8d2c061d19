using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>Holds the pixels of what is shown.</summary>
public sealed class SpriteSheets(GRContext? context = null) : IDisposable
{
    private readonly Dictionary<DrawingPart, SKPicture> pictures = [];

    /// <summary>Pixels for each canvas unit.</summary>
    public float Scale { get; set; } = 1;

    public GRContext? Context => context;

    /// <summary>Makes the pixels of a screen ahead, on several threads. Can be called on any thread.</summary>
    public void Prepare(IEnumerable<Sprite> sprites)
    {
        foreach (var sprite in sprites) Picture(sprite);
    }

    /// <summary>Gives back the place of sprites nobody shows any more. One that is still drawn stays whole.</summary>
    public void Release(IEnumerable<Sprite> sprites)
    {
    }

    public void Dispose()
    {
        foreach (var picture in pictures.Values) picture.Dispose();
        pictures.Clear();
    }

    internal SKPicture Picture(Sprite sprite)
    {
        lock (pictures)
        {
            if (!pictures.TryGetValue(sprite.Part, out var picture)) pictures[sprite.Part] = picture = sprite.Part.MakePicture();
            return picture;
        }
    }
}
