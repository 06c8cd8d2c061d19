using BrassKey.Engine.Run;
using BrassKey.Game.Frame.Bases;
using BrassKey.Game.Frame.Panels;

namespace BrassKey.Game.Tests.Frame;

/// <summary>A panel that notes that it was opened, and shows nothing.</summary>
public sealed class NotedPanel : UIPanelBase
{
    [Shown]
    public void Show(object? first = null, object? second = null)
    {
        base.Show();
        GameRun.Current.Get<Notes>().Shown.Add(string.Join(' ', ((object?[])[_PanelName, first, second]).Where(item => item is not null)));
    }

    public sealed class Notes
    {
        public List<string> Shown { get; } = [];
    }
}
