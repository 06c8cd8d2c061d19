/*
 * Checks how the game settles on a language and what it then says in it: the choice from the
 * machine's preferred codes, its keeping across starts, and the lookup of languages by number and
 * name. It also covers messages from outside normal play, namely why the game can't start and what
 * lands in the journal. Tests that open the game use a temporary folder and delete it at the end.
 */
using BrassKey.Engine.Host;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Run;
using BrassKey.Game.Bridge.Languages;
using BrassKey.Game.Bridge.Texts;
using BrassKey.Game.Frame.Start;
using BrassKey.Game.Frame.Texts;

namespace BrassKey.Game.Tests.Bridge;

public class LanguageTests
{
    [Theory]
    [InlineData("", "English")]
    [InlineData("en-US fr-FR", "English")]
    [InlineData("xx-YY fr-FR", "French")]
    [InlineData("zh-cn", "ChineseSimplified")]
    [InlineData("zh-TW", "ChineseTraditional")]
    [InlineData("zh", "ChineseTraditional")]
    [InlineData("iw-IL de", "German")]
    [InlineData("NB-NO", "Norwegian")]
    [InlineData("hi-IN", "Hindi")]
    public void Finds_the_players_language(string preferred, string language)
    {
        // A run of its own for each row keeps the codes added below from reaching the next.
        using var run = GameRun.Begin();
        // Add takes the region first: "zh-TW" becomes TW and zh, while a bare "zh" passes null for
        // the region. An empty list adds nothing and ends in English.
        foreach (var code in preferred.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            DeviceLanguages.Current.Add(code.Split('-').ElementAtOrDefault(1), code.Split('-')[0]);
        // The first code that is known wins, so "xx-YY fr-FR" gives French. Case doesn't matter,
        // and zh without a region means the traditional script.
        Assert.Equal(language, RequestSystemLanguage.CurrentSystemLanguage(true).Name);

        // A reported language goes before the list of codes, but only when the argument is true.
        DeviceLanguages.Current.Reported = SystemLanguageExtend.Hungarian;
        Assert.Equal("Hungarian", RequestSystemLanguage.CurrentSystemLanguage(true).Name);
        Assert.Equal(language, RequestSystemLanguage.CurrentSystemLanguage(false).Name);
    }

    [Fact]
    public void A_new_player_reads_the_language_of_the_machine_and_keeps_it()
    {
        var folder = Directory.CreateTempSubdirectory("brasskey").FullName;
        // The second start reports Thai but uses the same folder, so Arabic can only come from
        // what the first one saved.
        foreach (var spoken in new[] { "ar", "th" })
        {
            using var host = new HeadlessHost(BrassKeyGame.Setup(folder, languages: [(spoken, null)]));
            host.Step();
            Assert.Equal(SystemLanguageExtend.Arabic, I18n.Instance.CurrentLanguageExtend);
            Assert.True(host.Stage.Root.AllBelow<TextBlend>(includeInactive: false).Single().RTL());
            host.Advance(7);
        }

        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Why_there_is_no_game_is_told_in_the_players_language()
    {
        var file = Path.GetTempFileName();
        var problem = Assert.Throws<HostException>(() => new OnlyWindow(file));
        Assert.StartsWith("Das Spiel", StartProblem.InWords(problem, [("de", "AT")]), StringComparison.Ordinal);
        // With no preferred language there is still a message, and it names the path.
        Assert.Contains(file, StartProblem.InWords(problem, []), StringComparison.Ordinal);
        File.Delete(file);
    }

    [Fact]
    public void What_the_game_notes_is_in_the_journal()
    {
        var folder = Directory.CreateTempSubdirectory("brasskey").FullName;
        // The host is disposed before the journal is read, so the file is no longer being written.
        using (var host = new HeadlessHost(BrassKeyGame.Setup(folder, () => Log.Message("Nobody tells the time.")))) host.Step(3);
        Assert.Contains("note Nobody tells the time.", File.ReadAllText(Path.Combine(folder, "journal.log")), StringComparison.Ordinal);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// A cast accepts any number: one that stands for no language is named Unknown rather than
    /// refused.
    /// </summary>
    [Theory]
    [InlineData(0, "Afrikaans")]
    [InlineData(18, "Hungarian")]
    [InlineData(42, "Unknown")]
    [InlineData(0x0F000000, null)]
    [InlineData(0x0F000001, "Hindi")]
    [InlineData(0x0F000002, "Unknown")]
    [InlineData(-1, "Unknown")]
    public void Knows_languages_by_number(int code, string? name) => Assert.Equal(name, ((SystemLanguageExtend)code).Name);

    [Fact]
    public void Knows_languages_by_name()
    {
        Assert.Equal("ไทย", SystemLanguageExtend.CreateFrom("Thai", true).LocalName);
        // Names must match in case. The second argument decides whether a failed search throws or
        // gives Unknown.
        Assert.Equal(SystemLanguageExtend.Unknown, SystemLanguageExtend.CreateFrom("english", false));
        // Unknown can't be asked for by its own name; that counts as a failed search too.
        var refused = Assert.Throws<NotSupportedException>(() => SystemLanguageExtend.CreateFrom("Unknown", true));
        Assert.Equal("Unknown language: Unknown", refused.Message);
    }
}
