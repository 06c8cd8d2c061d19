namespace BrassKey.Game.Bridge.Texts;

public interface ITextHolder
{
    /// <summary>The languages that the table has, in its own order.</summary>
    IReadOnlyList<SystemLanguageExtend> Languages { get; }

    /// <summary>The names under which players find their language, in the same order.</summary>
    IReadOnlyDictionary<SystemLanguageExtend, string?> DisplayLanguages { get; }

    /// <summary>The text in the current language.</summary>
    string? FindText(string stringId, out bool found);
}
