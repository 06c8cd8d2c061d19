using BrassKey.Game.Bridge.Standin;

namespace BrassKey.Game.Frame.Start;

/// <summary>What the phone opened outside the game, inside its window.</summary>
public sealed class DesktopServices : IDesktopServices
{
    public void ShowPoster(Action<bool> ended) => ended(false);

    public void ShowPage(TextPage page, string title) => SayNothingOpens();

    public void Copy(string text)
    {
    }

    public void SayNothingOpens()
    {
    }

    public void CloseWindow()
    {
    }
}
