/*
 * Defines the language values that the rest of the struct works with, and the table that turns a
 * device's number into one of them. FromEngine reads the table by index, while CreateFrom searches
 * it, with Hindi added, by exact English name. Numbers and English names are thus both lookup
 * keys: changing either changes what stored or reported values lead to.
 */
namespace BrassKey.Game.Bridge.Languages;

/// <summary>The languages that the game knows, numbered as devices report them; Hindi lies beyond those numbers.</summary>
public readonly partial struct SystemLanguageExtend
{
    /// <summary>
    /// Number 0 is also what a default struct holds, so an unset value equals Afrikaans although
    /// its Name is null.
    /// </summary>
    public static readonly SystemLanguageExtend Afrikaans = new(0, "Afrikaans", "Afrikaans");
    /// <summary>
    /// RunsFromTheRight compares with this value and Hebrew alone; another language written that
    /// way must be added there.
    /// </summary>
    public static readonly SystemLanguageExtend Arabic = new(1, "Arabic", "العربية");
    public static readonly SystemLanguageExtend Basque = new(2, "Basque", "euskara");
    public static readonly SystemLanguageExtend Belarusian = new(3, "Belarusian", "беларуская мова");
    public static readonly SystemLanguageExtend Bulgarian = new(4, "Bulgarian", "български език");
    public static readonly SystemLanguageExtend Catalan = new(5, "Catalan", "català, valencià");
    /// <summary>
    /// Chinese without a stated script. It is a different value from 40 and 41, and
    /// RequestSystemLanguage picks one of those two for a "zh" locale.
    /// </summary>
    public static readonly SystemLanguageExtend Chinese = new(6, "Chinese", "汉语");
    public static readonly SystemLanguageExtend Czech = new(7, "Czech", "čeština");
    public static readonly SystemLanguageExtend Danish = new(8, "Danish", "Danish");
    public static readonly SystemLanguageExtend Dutch = new(9, "Dutch", "Nederlands, Vlaams");
    /// <summary>
    /// The answer of RequestSystemLanguage when no preferred language is known.
    /// </summary>
    public static readonly SystemLanguageExtend English = new(10, "English", "English");
    public static readonly SystemLanguageExtend Estonian = new(11, "Estonian", "esti keel");
    public static readonly SystemLanguageExtend Faroese = new(12, "Faroese", "føroyskt");
    public static readonly SystemLanguageExtend Finnish = new(13, "Finnish", "suomi");
    public static readonly SystemLanguageExtend French = new(14, "French", "français");
    public static readonly SystemLanguageExtend German = new(15, "German", "Deutsch");
    public static readonly SystemLanguageExtend Greek = new(16, "Greek", "ελληνικά");
    public static readonly SystemLanguageExtend Hebrew = new(17, "Hebrew", "עברית");
    public static readonly SystemLanguageExtend Hungarian = new(18, "Hungarian", "magyar");
    public static readonly SystemLanguageExtend Icelandic = new(19, "Icelandic", "Íslenska");
    public static readonly SystemLanguageExtend Indonesian = new(20, "Indonesian", "Bahasa Indonesia");
    public static readonly SystemLanguageExtend Italian = new(21, "Italian", "Italiano");
    public static readonly SystemLanguageExtend Japanese = new(22, "Japanese", "日本語");
    public static readonly SystemLanguageExtend Korean = new(23, "Korean", "한국어");
    public static readonly SystemLanguageExtend Latvian = new(24, "Latvian", "latviešu valoda");
    public static readonly SystemLanguageExtend Lithuanian = new(25, "Lithuanian", "lietuvių kalba");
    public static readonly SystemLanguageExtend Norwegian = new(26, "Norwegian", "Norsk");
    public static readonly SystemLanguageExtend Polish = new(27, "Polish", "język polski");
    public static readonly SystemLanguageExtend Portuguese = new(28, "Portuguese", "Português");
    public static readonly SystemLanguageExtend Romanian = new(29, "Romanian", "Română");
    public static readonly SystemLanguageExtend Russian = new(30, "Russian", "русский");
    public static readonly SystemLanguageExtend SerboCroatian = new(31, "SerboCroatian", "српски језик");
    public static readonly SystemLanguageExtend Slovak = new(32, "Slovak", "Slovenčina");
    public static readonly SystemLanguageExtend Slovenian = new(33, "Slovenian", "Slovenski jezik");
    public static readonly SystemLanguageExtend Spanish = new(34, "Spanish", "Español");
    public static readonly SystemLanguageExtend Swedish = new(35, "Swedish", "Svenska");
    public static readonly SystemLanguageExtend Thai = new(36, "Thai", "ไทย");
    public static readonly SystemLanguageExtend Turkish = new(37, "Turkish", "Türkçe");
    public static readonly SystemLanguageExtend Ukrainian = new(38, "Ukrainian", "Українська");
    public static readonly SystemLanguageExtend Vietnamese = new(39, "Vietnamese", "Tiếng Việt");
    public static readonly SystemLanguageExtend ChineseSimplified = new(40, "ChineseSimplified", "简体中文");
    public static readonly SystemLanguageExtend ChineseTraditional = new(41, "ChineseTraditional", "繁體中文");
    /// <summary>
    /// A real entry with its own number, not a missing value. CreateFrom skips it while searching,
    /// so the text "Unknown" is treated like any unmatched name and throws if errors are asked for.
    /// Casting a negative number, or one above ExtHindi, also gives this value.
    /// </summary>
    public static readonly SystemLanguageExtend Unknown = new(42, "Unknown", "Unknown");
    /// <summary>
    /// Its number is far too large for an index, so it stays out of the table, and both the cast
    /// from int and CreateFrom handle it separately.
    /// </summary>
    public static readonly SystemLanguageExtend Hindi = new(ExtHindi, "Hindi", "हिन्दी");

    /// <summary>
    /// The position must equal the language's number: FromEngine(15) returns the entry at index 15,
    /// German. A language inserted in the middle would shift all later ones. The array must also
    /// stay below the fields in this same part, because static fields are initialised in textual
    /// order; placed above them it would be filled with default values, all numbered 0. Numbers
    /// from 43 up find no entry and get a nameless language.
    /// </summary>
    private static readonly SystemLanguageExtend[] Numbered =
    [
        Afrikaans, Arabic, Basque, Belarusian, Bulgarian, Catalan, Chinese, Czech, Danish, Dutch, English, Estonian, Faroese,
        Finnish, French, German, Greek, Hebrew, Hungarian, Icelandic, Indonesian, Italian, Japanese, Korean, Latvian,
        Lithuanian, Norwegian, Polish, Portuguese, Romanian, Russian, SerboCroatian, Slovak, Slovenian, Spanish, Swedish,
        Thai, Turkish, Ukrainian, Vietnamese, ChineseSimplified, ChineseTraditional, Unknown,
    ];
}
