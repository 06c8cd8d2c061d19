namespace BrassKey.Engine.Host;

/// <summary>Says which of the game's steps are shown. Where the processor draws the pictures, fewer will do.</summary>
public sealed class PicturePace
{
    /// <summary>Half the work, and hardly seen.</summary>
    private const int StepsWithoutCard = 2;

    /// <summary>Who only looks on sees people breathe.</summary>
    private const int StepsAtRest = 4;

    private const int RestAfter = 10 * 60;

    private int unseen;
    private int untouched;

    /// <summary>The player did something.</summary>
    public void Wake() => untouched = 0;

    /// <param name="steps">How many were played since the last question.</param>
    /// <param name="hasCard">Whether a graphics card draws.</param>
    /// <returns>Whether the last one is to be shown.</returns>
    public bool IsDue(int steps, bool hasCard)
    {
        untouched += steps;
        unseen -= steps;
        if (unseen > 0) return false;
        unseen = hasCard ? 1 : untouched > RestAfter ? StepsAtRest : StepsWithoutCard;
        return true;
    }
}
