using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Dialogs;

/// <summary>A conversation.</summary>
public sealed class DialogAsset
{
    /// <summary>Told to the scene's triggers when the conversation ends.</summary>
    public string? key;
    public List<DialogModel> dialogs = [];

    /// <summary>Who has more to say when the player turns away before the end. Only what the case depends on is waited for.</summary>
    public VoTrigger? waits;
}
