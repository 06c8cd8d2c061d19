/*
 * Tweens the colour of the object's graphic to EndColor through the base class, which puts the
 * remembered colour back on stopping.
 */
namespace BrassKey.Game.Case.Engine.Triggers.Animations;

/// <summary>Changes the colour of what the object shows.</summary>
public sealed class DOColor_Trigger : TweenAnimation
{
    private Rgba StartColor;

    [Authored] public Rgba EndColor { get; set; } = Rgba.White;

    public override TriggerAnimationType animType => TriggerAnimationType.Color;

    /// <summary>
    /// PlayAnimation asks this first; without a graphic, RememberStart would fail on null.
    /// </summary>
    protected override bool CanPlay => Object.Graphic is not null;

    public string GetStartColor() => StartColor.ToString();

    protected override void RememberStart() => StartColor = Object.Graphic!.Color;

    protected override void RestoreStart() => Object.Graphic!.Color = StartColor;

    protected override Tween MakeTween(float seconds) => Object.Graphic!.TweenColor(EndColor, seconds);
}
