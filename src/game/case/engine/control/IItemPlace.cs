namespace BrassKey.Game.Case.Engine.Control;

/// <summary>A place of the inventory, as seen by a finger that carries its item into the scene.</summary>
public interface IItemPlace
{
    /// <summary>The item's tag; none for an empty place.</summary>
    string? Value { get; }

    /// <summary>The item's picture, if there is one that can be carried about. Clues can't.</summary>
    RectTransform? Portable { get; }

    /// <summary>Shows the place as empty or as taken.</summary>
    void ChangeMask(bool on);

    /// <summary>Takes the item back that was carried away.</summary>
    void RecoveItem();
}
