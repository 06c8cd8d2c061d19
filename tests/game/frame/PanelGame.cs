using BrassKey.Engine.Assets;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;
using BrassKey.Game.Frame.Panels;

namespace BrassKey.Game.Tests.Frame;

/// <summary>The real game before any screen is open.</summary>
public sealed class PanelGame : RealGame
{
    public PanelGame() => Start();

    /// <summary>Makes an object of a template on the canvas.</summary>
    public static T Make<T>(string template)
        where T : Component => AssetLibrary.Current.Load<Template>(template)!.Create(Panels.CanvasRoot.Object).Need<T>();

    public T Show<T>(string panel, params object?[] data)
        where T : UIPanelBase
    {
        var shown = (T)Panels.ShowPanel(panel, data);
        Host.Advance(1);
        return shown;
    }

    public void Restart()
    {
        Host.Dispose();
        Start();
    }

    private void Start()
    {
        Open(() => { });
        Host.Step(2);
    }
}
