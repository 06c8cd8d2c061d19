using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Control;

/// <summary>What an item can be let go over.</summary>
public interface IItemTarget
{
    /// <summary>Who gets the item; nobody where this only covers what lies beneath.</summary>
    VoTrigger? Taker { get; }
}
