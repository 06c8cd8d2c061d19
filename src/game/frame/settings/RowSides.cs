namespace BrassKey.Game.Frame.Settings;

/// <summary>Swaps the sides of what stands in a row where texts run from right to left.</summary>
public sealed class RowSides : MonoBase
{
    private static readonly Vector2 Swap = new(-1, 1);

    private bool swapped;

    /// <summary>Points the way that the text runs.</summary>
    [Authored] public RectTransform? arrow { get; set; }

    public override void OnRefreshText()
    {
        if (swapped == UserManager.RTL()) return;
        swapped = !swapped;
        foreach (var child in Object.Children) child.Rect.AnchoredPosition *= Swap;
        if (arrow is not null) arrow.Scale *= Swap;
    }
}
