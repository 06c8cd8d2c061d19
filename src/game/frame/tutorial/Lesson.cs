namespace BrassKey.Game.Frame.Tutorial;

/// <summary>All that the panel knows of one lesson.</summary>
/// <param name="Report">Takes the report of each step.</param>
/// <param name="Known">Where it is noted at the end that the player knows it.</param>
/// <param name="Steps">What happens one after the other.</param>
internal sealed record Lesson(Action<string>? Report, LessonMark? Known, params LessonStep[] Steps)
{
    public bool CanSkip { get; init; }

    /// <summary>Whoever opened it closes it.</summary>
    public bool StaysOpen { get; init; }

    /// <summary>While it masks the screen the back key would close what it points at.</summary>
    public bool HoldsBackKey { get; init; }

    /// <summary>It is given once in a case; the hotel's screens show theirs again soon.</summary>
    public bool IsThrownAway { get; init; }

    public static Lesson InCase(LessonMark known, params LessonStep[] steps) =>
        new(EventManager.TutorialShow_level_3, known, steps) { IsThrownAway = true };

    public static Lesson InHotel(params LessonStep[] steps) => new(EventManager.TutorialShow_hotel, null, steps) { HoldsBackKey = true };
}
