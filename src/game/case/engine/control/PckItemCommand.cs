using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Control;

/// <summary>A change to what the player carries or knows, as the case screen has to show it.</summary>
public sealed record PckItemCommand
{
    /// <summary>The inventory is filled anew from <see cref="tagList"/>.</summary>
    public bool initGrid { get; init; }

    /// <summary>All that the player has of this kind; with a suspect, the clues.</summary>
    public IReadOnlyList<string> tagList { get; init; } = [];
    public IReadOnlyList<string> suspectList { get; init; } = [];
    public PckItemCtrlType ctrlType { get; init; }
    public PckItemType itemType { get; init; }
    public string? tag { get; init; }

    /// <summary>The object that was taken; it flies into the inventory.</summary>
    public VoTrigger? trigger { get; init; }

    /// <summary>Runs when the player has seen what was found.</summary>
    public Action? animationCallBack { get; set; }
}
