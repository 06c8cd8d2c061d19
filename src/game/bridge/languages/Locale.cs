namespace BrassKey.Game.Bridge.Languages;

/// <summary>A language as it is spoken in a region, by the usual short codes.</summary>
public readonly struct Locale(string? region, string? language) : IEquatable<Locale>
{
    public string? Region { get; } = region?.ToUpperInvariant();

    public string? Language { get; } = language?.ToLowerInvariant();

    public string Code => Language + Region;

    /// <summary>The languages that the player prefers, the dearest first.</summary>
    public static IReadOnlyList<Locale> SystemLocales() => DeviceLanguages.Current.Locales;

    public bool Equals(Locale other) => Code == other.Code;

    public override bool Equals(object? obj) => obj is Locale other && Equals(other);

    public override int GetHashCode() => Code.GetHashCode(StringComparison.Ordinal);

    public override string ToString() => Code;
}
