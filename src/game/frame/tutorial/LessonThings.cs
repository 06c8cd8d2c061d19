namespace BrassKey.Game.Frame.Tutorial;

/// <summary>What a lesson points at, in the order in which its steps come to it.</summary>
internal readonly struct LessonThings(RectTransform? first, RectTransform? second = null, RectTransform? third = null)
{
    public RectTransform First => first ?? throw Missing(nameof(First));

    public RectTransform Second => second ?? throw Missing(nameof(Second));

    public RectTransform Third => third ?? throw Missing(nameof(Third));

    private static InvalidOperationException Missing(string name) => new($"The lesson was given nothing to point at ({name}).");
}
