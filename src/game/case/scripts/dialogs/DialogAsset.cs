namespace BrassKey.Game.Case.Scripts.Dialogs;

/// <summary>A conversation.</summary>
public sealed class DialogAsset
{
    /// <summary>Told to the scene's triggers when the conversation ends.</summary>
    public string? key;
    public List<DialogModel> dialogs = [];
}
