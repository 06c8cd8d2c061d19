namespace BrassKey.Game.Frame.Start;

/// <summary>Says in the player's language why there is no game, when none runs that could.</summary>
public static class StartProblem
{
    /// <param name="problem">What happened. What no player can help stays in the words of the system.</param>
    /// <param name="languages">What the player speaks, the dearest first.</param>
    public static string InWords(Exception problem, IReadOnlyList<(string? Language, string? Region)> languages)
    {
        if (problem is not HostException { Problem: HostProblem.Folder or HostProblem.Silent } known || GameRun.IsRunning) return problem.Message;
        try
        {
            return Translated(known, languages);
        }
        catch (Exception exception) when (exception is IOException or ResourcesNotFoundException)
        {
            // The texts are missing as well.
            return problem.Message;
        }
    }

    private static string Translated(HostException known, IReadOnlyList<(string? Language, string? Region)> languages)
    {
        var content = ContentFolder.Find();
        using var run = GameRun.Begin();
        run.Set(new TextResources(path => content.Matching(path) is [var table, ..] ? File.ReadAllBytes(table.File) : null));
        foreach (var (language, region) in languages) DeviceLanguages.Current.Add(region, language);
        return known.Problem == HostProblem.Folder
            ? I18n.GetFormattedText("Start_text_folder", known.Folder)
            : I18n.GetFormattedText("Start_text_silent");
    }
}
