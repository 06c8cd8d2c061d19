namespace BrassKey.Engine.Templates;

/// <summary>A template was refused. Every problem names file, object and field.</summary>
public sealed class TemplateException(string key, string file, IReadOnlyList<string> problems)
    : Exception($"The template \"{key}\" in {file} is refused:\n  {string.Join("\n  ", problems)}");
