namespace BrassKey.Game.Frame.Tips;

/// <summary>A reward that flies to its counter.</summary>
public struct TipsRewardData
{
    public TipsRewardMode mode;

    /// <summary>The middle of the burst, in world units.</summary>
    public Vector2 oriPos;

    /// <summary>The screen on which the reward is collected; without one it flies to <see cref="tarPos"/>.</summary>
    public string? SCENE_PANEL;

    /// <summary>Whether it flies to the top bar's counter, or to the popup's own.</summary>
    public bool onlyFly;
    public Vector2 tarPos;

    /// <summary>Runs when the last piece has arrived.</summary>
    public Action? callBack;
}
