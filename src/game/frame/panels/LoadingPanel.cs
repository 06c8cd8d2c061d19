namespace BrassKey.Game.Frame.Panels;

/// <summary>The bar that stands before a screen which isn't ready yet.</summary>
public sealed class LoadingPanel : UIPanelBase
{
    private const float MinWidth = 90;
    private const float MaxWidth = 634;
    private const float SpotOffHeight = 80;

    private float curProcess;

    [Authored] public RectTransform fillImg { get; set; } = null!;

    /// <summary>The band of light behind the bar.</summary>
    [Authored] public RectTransform spotLightRect { get; set; } = null!;

    public float GetProcess() => curProcess;

    public void SetProcess(float value)
    {
        curProcess = value;
        fillImg.Width = Tween.Mix(MinWidth, MaxWidth, Math.Clamp(value, 0, 1));
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        spotLightRect.Height = (UIPanelManager._Instance.RealCanvasSize.Y / 2) + SpotOffHeight;
    }
}
