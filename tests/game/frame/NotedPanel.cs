using BrassKey.Engine.Run;
using BrassKey.Game.Frame.Panels;

namespace BrassKey.Game.Tests.Frame;

/// <summary>A panel that notes that it was opened, and shows nothing.</summary>
public sealed class NotedPanel : UIPanelBase
{
    public override void Show(params object?[] para)
    {
        base.Show(para);
        GameRun.Current.Get<Notes>().Shown.Add(string.Join(' ', para.Prepend(_PanelName)));
    }

    public sealed class Notes
    {
        public List<string> Shown { get; } = [];
    }
}
