namespace BrassKey.Game.Frame.Numbers;

/// <summary>The suffixes that stand for the powers of 1000.</summary>
public sealed class BigNumUnit
{
    private readonly string[] units;

    private BigNumUnit()
    {
        var letters = Enumerable.Range('a', 26).Select(letter => (char)letter).ToArray();
        units = ["", "K", "M", "B", "T", .. letters.SelectMany(_ => letters, (first, second) => $"{first}{second}")];
    }

    public static BigNumUnit I { get; } = new();

    /// <summary>Amounts beyond the last suffix keep that one.</summary>
    public string this[int index] => units[Math.Min(index, units.Length - 1)];
}
