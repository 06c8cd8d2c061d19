namespace BrassKey.Game.Case.Screens.List;

/// <summary>All cases of the game, in the order in which they are played.</summary>
public sealed class LevelConfigAsset : Component
{
    [Authored] public List<LevelChapterData> chapters { get; set; } = [];
}
