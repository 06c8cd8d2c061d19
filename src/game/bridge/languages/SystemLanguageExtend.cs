namespace BrassKey.Game.Bridge.Languages;

/// <summary>A language: a number with its English and its own name. The number alone tells languages apart.</summary>
public readonly partial struct SystemLanguageExtend : IEquatable<SystemLanguageExtend>
{
    public const int SysFlagSeparator = 0x0F000000;
    public const int ExtHindi = 0x0F000001;

    private readonly int flag;

    public SystemLanguageExtend(int flag, string? name, string? localName)
    {
        this.flag = flag;
        Name = name;
        LocalName = localName ?? name;
    }

    /// <summary>The English name, which also names the language's text files.</summary>
    public string? Name { get; }

    /// <summary>The name that its speakers use.</summary>
    public string? LocalName { get; }

    /// <summary>Whether it is written from right to left.</summary>
    public bool RunsFromTheRight => this == Arabic || this == Hebrew;

    public static explicit operator int(SystemLanguageExtend language) => language.flag;

    public static explicit operator SystemLanguageExtend(int code) => code switch
    {
        ExtHindi => Hindi,
        < 0 or > ExtHindi => Unknown,
        _ => FromEngine(code),
    };

    public static bool operator ==(SystemLanguageExtend a, SystemLanguageExtend b) => a.flag == b.flag;

    public static bool operator !=(SystemLanguageExtend a, SystemLanguageExtend b) => a.flag != b.flag;

    /// <summary>The language with a device's number; numbers that nobody gave out make a language without a name.</summary>
    public static SystemLanguageExtend FromEngine(int number) =>
        number >= 0 && number < Numbered.Length ? Numbered[number] : new SystemLanguageExtend(number, null, null);

    /// <summary>The language with this English name, letter by letter; otherwise <see cref="Unknown"/> or an error.</summary>
    public static SystemLanguageExtend CreateFrom(string? language, bool throwErrorName)
    {
        foreach (var known in Numbered.Append(Hindi))
        {
            if (known != Unknown && known.Name == language) return known;
        }

        return throwErrorName ? throw new NotSupportedException($"Unknown language: {language}") : Unknown;
    }

    public bool Equals(SystemLanguageExtend other) => flag == other.flag;

    public override bool Equals(object? obj) => obj is SystemLanguageExtend other && flag == other.flag;

    public override int GetHashCode() => flag;

    public override string ToString() => Name ?? string.Empty;
}
