using BrassKey.Engine.Drawing;

namespace BrassKey.Engine.Widgets;

/// <summary>Pictures that are shown one after the other.</summary>
public sealed class SpriteClip : TimedClip
{
    public Sprite[] Frames { get; init; } = [];

    /// <summary>Pictures a second.</summary>
    public float Rate { get; init; } = 12;

    public override float Length => Rate > 0 ? Frames.Length / Rate : 0;
}
