namespace BrassKey.Game.Case.Screens.Results;

/// <summary>The things that a case asks for, in the order in which they are listed.</summary>
public sealed class MultiTargetAsset : Component
{
    [Authored] public List<string> tarList { get; set; } = [];
}
