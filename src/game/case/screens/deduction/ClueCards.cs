namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>Lists what was found, each on its card, and keeps an empty card for each that wasn't.</summary>
public sealed class ClueCards : Component
{
    private readonly Dictionary<string, ClueDetailOption> optionPair = [];
    private readonly List<ClueUnknownOption> unknowns = [];

    [Authored] public ScrollView scrollView { get; set; } = null!;

    /// <summary>All that the list scrolls; the cards are its last part.</summary>
    [Authored] public LayoutGroup content { get; set; } = null!;
    [Authored] public LayoutGroup cards { get; set; } = null!;
    [Authored] public LayoutGroup unknownGrid { get; set; } = null!;
    [Authored] public SceneObject optionTemplate { get; set; } = null!;
    [Authored] public SceneObject unknownTemplate { get; set; } = null!;

    /// <param name="lvKey">The case.</param>
    /// <param name="keys">What was found, in its order.</param>
    /// <param name="isPerson">Whether these are persons.</param>
    /// <param name="missing">How many are still to be found.</param>
    public void Show(string lvKey, IEnumerable<string> keys, bool isPerson, int missing = 0)
    {
        foreach (var option in optionPair.Values) option.Object.Active = false;
        foreach (var key in keys)
        {
            if (!optionPair.TryGetValue(key, out var option))
                optionPair[key] = option = optionTemplate.Clone(cards.Object).Need<ClueDetailOption>();
            option.Object.Active = true;
            option.Object.ToFront();
            option.InitDisplay(lvKey, key, isPerson);
        }

        while (unknowns.Count < missing) unknowns.Add(unknownTemplate.Clone(unknownGrid.Object).Need<ClueUnknownOption>());
        for (var i = 0; i < unknowns.Count; i++) unknowns[i].Object.Active = i < missing;
        unknownGrid.Object.Active = missing > 0;
        unknownGrid.Object.ToFront();

        content.Rebuild();
        content.Rect.Height = Math.Max(content.PreferredSize.Y, scrollView.Rect.Height);
        scrollView.StopMoving();
        scrollView.VerticalPosition = 1;
    }
}
