namespace BrassKey.Game.Frame.Panels;

/// <summary>A screen or dialog that the back key closes, as its own button does.</summary>
public abstract class ClosablePanel : UIPanelBase
{
    public override bool Escape()
    {
        Close();
        return true;
    }

    protected virtual void Close() => UIPanelManager._Instance.HidePanel(_PanelName);
}
