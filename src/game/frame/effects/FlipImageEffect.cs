namespace BrassKey.Game.Frame.Effects;

/// <summary>Mirrors what its object shows, but nothing that hangs below it.</summary>
public sealed class FlipImageEffect : Component
{
    private bool horizontal;
    private bool vertical;

    [Authored] public bool Horizontal
    {
        get => horizontal;
        set
        {
            horizontal = value;
            Apply();
        }
    }

    [Authored] public bool Vertical
    {
        get => vertical;
        set
        {
            vertical = value;
            Apply();
        }
    }

    /// <summary>The picture may have been put on the object after this.</summary>
    protected override void Start() => Apply();

    private void Apply()
    {
        if (Object.Graphic is { } graphic) graphic.Facing = new Vector2(horizontal ? -1 : 1, vertical ? -1 : 1);
    }
}
