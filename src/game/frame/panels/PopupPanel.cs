namespace BrassKey.Game.Frame.Panels;

/// <summary>A small dialog, which pops in.</summary>
public abstract class PopupPanel : ClosablePanel
{
    public override void EnterAnimation() => PopIn();
}
