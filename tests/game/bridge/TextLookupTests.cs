/*
 * Tests the look-up of texts by key and language, and the labels bound to it. The constructor
 * fills the game's text store with small tables, which I18n reads when a text is asked for.
 * I18n.Instance is shared by all callers: it holds the current language, the extra tables that
 * screens add under a name, and the change notice that Localization components follow. Most tests
 * call I18n.Init first to choose the language, then compare texts before and after a switch.
 */
using BrassKey.Engine.Logging;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Bridge.Languages;
using BrassKey.Game.Bridge.Texts;

namespace BrassKey.Game.Tests.Bridge;

public sealed class TextLookupTests : IDisposable
{
    private readonly BridgeGame game = new();

    /// <summary>
    /// xUnit builds a new instance for each test, so every test starts with these tables. The i18n
    /// table lists the languages on offer with their display names. Thai is listed but has no table
    /// of its own, and French is not listed at all; the tests rely on both gaps.
    /// </summary>
    public TextLookupTests()
    {
        game.Texts["KilnI18n/i18n"] = Table(("English", "English"), ("German", "Deutsch"), ("Arabic", "العربية"), ("Thai", "ไทย"));
        game.Texts["KilnI18n/English"] = Table(("leave", "Leave"), ("coins", "{0} coins in {1}"), ("blank", null));
        game.Texts["KilnI18n/German"] = Table(("leave", "Gehen"));
        game.Texts["KilnI18n/Arabic"] = Table(("leave", "غادر"));
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void Gives_texts_of_the_main_table()
    {
        // French is not on offer, so the English texts are used.
        I18n.Init(SystemLanguageExtend.French);
        Assert.Equal("Leave", I18n.GetText("leave", ""));
        Assert.Equal("5 coins in 1.5", I18n.GetFormattedText("coins", 5, 1.5));
        // A key stored with a null text counts as found and gives null. Only a key that is not in
        // the table makes GetText throw, where GetTextOrNull gives null.
        Assert.Null(I18n.GetText("blank"));
        Assert.Null(I18n.GetTextOrNull("nowhere"));
        Assert.Equal("nowherenot found.", Assert.Throws<ResourcesNotFoundException>(() => I18n.GetText("nowhere")).Message);
        Assert.Equal(["English", "Deutsch", "العربية", "ไทย"], I18n.Instance.CurrentHolder.DisplayLanguages.Values);
    }

    [Fact]
    public void Changes_the_language_only_to_one_it_has()
    {
        var changes = 0;
        I18n.Init(SystemLanguageExtend.German);
        I18n.Instance.OnLanguageChanged = _ => changes++;
        // Neither a language that is not listed nor the one already in use raises the notice, so
        // the count stays at 0.
        I18n.Instance.SetLocaleHolder(SystemLanguageExtend.French, true);
        I18n.Instance.SetLocaleHolder(SystemLanguageExtend.German, true);
        Assert.Equal((0, "Gehen"), (changes, I18n.GetText("leave")));
        // Being listed is enough for the switch, even without a table. The look-up then finds
        // nothing and does not fall back to English.
        I18n.Instance.SetLocaleHolder(SystemLanguageExtend.Thai, true);
        Assert.Equal((1, null), (changes, I18n.GetTextOrNull("leave")));
    }

    [Fact]
    public void A_damaged_table_is_read_anew_at_the_next_look_up()
    {
        I18n.Init(SystemLanguageExtend.German);
        var whole = game.Texts["KilnI18n/German"];
        // Cutting two bytes off the end breaks the last text. Init has already run with the whole
        // table, so the exception below shows that the table is read only at the first look-up.
        game.Texts["KilnI18n/German"] = whole[..^2];
        Assert.Throws<EndOfStreamException>(() => I18n.GetText("leave"));
        game.Texts["KilnI18n/German"] = whole;
        // The failed read must not be kept as an empty table, or this look-up would miss the key.
        Assert.Equal("Gehen", I18n.GetText("leave"));
    }

    [Fact]
    public void Screens_bring_tables_along()
    {
        Assert.Equal("not found ext: DECODE", Assert.Throws<ResourcesNotFoundException>(() => I18n.GetText("clue", "DECODE")).Message);
        Assert.Null(I18n.GetTextOrNull("clue", "DECODE"));
        using var pack = new MemoryStream();
        FilePackageTextAsset.Write(pack, [new("i18n", Table(("English", "English"))), new("English", Table(("clue", "A key")))]);
        I18n.Instance.AddExt("DECODE", pack.ToArray());
        Assert.Equal("A key", I18n.GetText("clue", "DECODE"));
        // In an added table a missing key gives null, unlike in the main table, where GetText
        // throws.
        Assert.Null(I18n.GetText("other", "DECODE"));
        I18n.Instance.SetLocaleHolder(SystemLanguageExtend.German, false);
        // The pack has no German file, and its English text is not used in place of it.
        Assert.Null(I18n.GetText("clue", "DECODE"));
        I18n.Instance.RemoveExt("DECODE");
        // Removing a name that is already gone has to pass without an exception.
        I18n.Instance.RemoveExt("DECODE");
        Assert.Null(I18n.GetTextOrNull("clue", "DECODE"));
    }

    [Fact]
    public void Bound_labels_follow_the_language()
    {
        I18n.Init(SystemLanguageExtend.English);
        var (plain, plainLabel) = Bound(LocalizationType.Text);
        var (rich, richLabel) = Bound(LocalizationType.RichTextUI);
        var (asleep, asleepLabel) = Bound(LocalizationType.Text);
        asleep.Enabled = false;
        plain.Object.Active = false;
        I18n.Instance.SetLocaleHolder(SystemLanguageExtend.Arabic, true);
        // A label on an inactive object still follows the language, while a disabled Localization
        // leaves its label as it was.
        Assert.Equal(["غادر", "غادر", "Leave"], [plainLabel.Text, richLabel.Text, asleepLabel.Text]);
        // Only the rich text type turns the writing direction, and it has to turn it back for
        // English.
        Assert.Equal((false, true), (plainLabel.Style.RightToLeft, richLabel.Style.RightToLeft));
        I18n.Instance.SetLocaleHolder(SystemLanguageExtend.English, true);
        Assert.False(richLabel.Style.RightToLeft);

        // With a handler attached, the handler writes the label and may change the text on the
        // way.
        rich.TransformText += (text, value) => text.Text = value + "!";
        rich.RefreshText();
        Assert.Equal("Leave!", richLabel.Text);
        rich.Key = null;
        // The handler would have left "!" here, so a null key clears the label without its having
        // the last word.
        Assert.Empty(richLabel.Text);
    }

    [Fact]
    public void A_missing_text_spoils_neither_its_label_nor_the_others()
    {
        I18n.Init(SystemLanguageExtend.English);
        var (first, firstLabel) = Bound(LocalizationType.Text);
        var (_, secondLabel) = Bound(LocalizationType.Text);
        // Setting the key looks the text up at once. On failure the exception reaches the caller
        // and the label keeps "Leave", but the component keeps the new key.
        Assert.Throws<ResourcesNotFoundException>(() => first.Key = "nowhere");
        I18n.Instance.SetLocaleHolder(SystemLanguageExtend.German, true);
        Assert.Equal(("Leave", "Gehen"), (firstLabel.Text, secondLabel.Text));
        // During a language change the same failure is logged instead of thrown, so the labels
        // after it are still served.
        Assert.Contains(game.Log, entry => entry.Kind == LogKind.Exception && entry.Text.Contains("nowherenot found."));
        first.ImmuneError = true;
        first.RefreshText();
        Assert.Empty(firstLabel.Text);
    }

    /// <summary>
    /// Builds a label with its Localization on one object. I18n must have its language by then,
    /// since setting the key fetches the text; the key comes last so that the type already applies.
    /// </summary>
    private static (Localization Text, Label Label) Bound(LocalizationType type)
    {
        var item = new SceneObject("bound", Stage.Current.Root);
        var label = item.Add<Label>();
        var text = item.Add<Localization>();
        text.HolderType = type;
        text.Key = "leave";
        return (text, label);
    }

    private static byte[] Table(params (string Id, string? Text)[] texts)
    {
        using var stream = new MemoryStream();
        LanguageTextAsset.Write(stream, texts.Select(text => KeyValuePair.Create(text.Id, text.Text)));
        return stream.ToArray();
    }
}
