namespace BrassKey.Game.Frame.Services;

/// <summary>The one place where screens reach the native side's services.</summary>
public static class SDKManager
{
    public static void OnEvent_Depth_PanelShow(string panelName, PanelLevel level)
    {
    }

    public static void OnEvent_Depth_PanelHide(string panelName, PanelLevel level)
    {
    }

    public static void Exit() => KilnAgent.Return(Bridge.Transport.ReturnState.Exit, 0);

    public static void HideBanner()
    {
    }
}
