namespace BrassKey.Game.Frame.Panels;

/// <summary>A small dialog: it pops in, and the back key closes it.</summary>
public abstract class PopupPanel : UIPanelBase
{
    public override void EnterAnimation() => PopIn();

    public override bool Escape()
    {
        Close();
        return true;
    }

    protected void Close() => UIPanelManager._Instance.HidePanel(_PanelName);
}
