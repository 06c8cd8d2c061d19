namespace BrassKey.Game.Case.Engine.Dialogs;

/// <summary>What one speaker says in a row.</summary>
public sealed class DialogModel
{
    public DialogSide side;

    /// <summary>Shows <see cref="head"/>; else the detective as she is dressed.</summary>
    public bool customHead;
    public Sprite? head;
    public string? nameKey;

    /// <summary>The lines' texts; a key with "p_" in front names a picture instead.</summary>
    public List<string> keys = [];
}
