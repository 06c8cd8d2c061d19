using BrassKey.Engine.Logging;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Widgets;

/// <summary>Plays rows of pictures on the image of its object.</summary>
public sealed class SpriteAnimator : ClipComponent<SpriteClip>
{
    /// <summary>Which part of a looping clip, 0 to 1, is shown first, so that many of a kind don't move as one.</summary>
    [Authored] public float CycleOffset { get; set; }

    /// <summary>Sets "Speed" or "CycleOffset".</summary>
    public void SetFloat(string parameter, float value)
    {
        if (parameter == nameof(Speed)) Speed = value;
        else if (parameter == nameof(CycleOffset)) CycleOffset = value;
        else Log.Warning($"\"{Object.FullName}\" has no parameter \"{parameter}\".");
    }

    protected override void Show(SpriteClip clip, float time)
    {
        if (clip.Frames.Length == 0) return;
        var frame = (int)((time * clip.Rate) + 0.001f);
        if (clip.Loop) frame = (frame + (int)(CycleOffset * clip.Frames.Length)) % clip.Frames.Length;
        Object.Need<Image>().Sprite = clip.Frames[Math.Clamp(frame, 0, clip.Frames.Length - 1)];
    }
}
