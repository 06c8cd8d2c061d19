namespace BrassKey.Game.Case.Screens.Case;

/// <summary>What the inventory bar can be told.</summary>
public enum PckOptionViewMessage
{
    /// <summary>With a <see cref="Engine.Control.PckItemCommand"/>.</summary>
    Change = 1,

    /// <summary>With an item's tag: shows it large.</summary>
    ShowDetail = 2,

    /// <summary>Folds the bar, or else closes the large picture.</summary>
    Close = 3,
}
