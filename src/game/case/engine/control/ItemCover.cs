using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Control;

/// <summary>Keeps items from what lies unseen beneath it.</summary>
public sealed class ItemCover : Component, IItemTarget
{
    public VoTrigger? Taker => null;
}
