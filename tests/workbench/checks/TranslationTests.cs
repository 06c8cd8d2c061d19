/*
 * Checks how Translation finds texts that a language lacks and texts whose English has changed
 * since they were translated. Each test gets a git repository of its own in a temporary folder,
 * and each call of Write commits, so the order of the calls is the history that is judged.
 */
using System.Diagnostics;
using BrassKey.Workbench.Checks;

namespace BrassKey.Workbench.Tests.Checks;

public sealed class TranslationTests : IDisposable
{
    private readonly string content = Directory.CreateTempSubdirectory("brasskey").FullName;

    public TranslationTests()
    {
        Directory.CreateDirectory(Path.Combine(content, "cases"));
        Directory.CreateDirectory(Path.Combine(content, "texts", "main"));
        Git("init", "-q");
    }

    public void Dispose()
    {
        // What git has written is write-protected.
        foreach (var file in Directory.EnumerateFiles(content, "*", SearchOption.AllDirectories)) File.SetAttributes(file, FileAttributes.Normal);
        Directory.Delete(content, recursive: true);
    }

    [Fact]
    public void Names_what_is_missing_and_what_was_written_from_other_English()
    {
        Write("English", "rain = Rain", "key = A key", "lamp = A lamp");
        Write("German", "rain = Regen", "key = Ein Schlüssel");
        // "key" changes after the German was committed, so it is outdated, with "A key" known only
        // from the history. "rain" merely moves to another line and isn't reported. "lamp" has no
        // German text, so it is missing and not outdated.
        Write("English", "lamp = A lamp", "key = Two keys", "rain = Rain");
        Assert.Equal([("lamp", "A lamp")], Translation.Missing(content, "German").Select(text => (text.Id, text.English)));
        Assert.Equal([("key", "A key", "Two keys")], Outdated());

        Write("German", "rain = Regen", "key = Zwei Schlüssel");
        Assert.Empty(Outdated());
    }

    private IEnumerable<(string Id, string Was, string Is)> Outdated() => Translation.Outdated(content, "German").Select(text => (text.Id, text.Was, text.Is));

    private void Write(string language, params string[] lines)
    {
        File.WriteAllLines(Path.Combine(content, "texts", "main", $"{language}.txt"), lines);
        Git("add", ".");
        // Name and address are given along with the command, so the commit needs no git identity
        // set up on the machine.
        Git("-c", "user.name=Benno", "-c", "user.email=benno@hotel", "commit", "-q", "-m", "Write");
    }

    private void Git(params string[] words) => Process.Start(new ProcessStartInfo("git", words) { WorkingDirectory = content })!.WaitForExit();
}
