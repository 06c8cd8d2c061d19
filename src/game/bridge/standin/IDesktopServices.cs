namespace BrassKey.Game.Bridge.Standin;

/// <summary>What the stand-in needs from the game's own window, where a phone would open something of its own.</summary>
public interface IDesktopServices
{
    /// <summary>Shows a house poster in place of a rewarded video: five seconds, which the player may cut short.</summary>
    /// <param name="ended">To be called once, from the frame loop: true when the poster was watched to its end.</param>
    void ShowPoster(Action<bool> ended);

    void ShowPage(TextPage page, string title);

    void Copy(string text);

    /// <summary>Takes the player's praise where there is no shop page to write it on.</summary>
    void ThankForRating();

    /// <summary>Tells the player that what was asked for, such as sharing, opens nothing here.</summary>
    void SayNothingOpens();

    void CloseWindow();
}
