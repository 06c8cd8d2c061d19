namespace BrassKey.Game.Frame.Tutorial;

/// <summary>The place in the player's record that tells whether she knows a lesson.</summary>
internal delegate ref bool LessonMark(TutorialData data);
