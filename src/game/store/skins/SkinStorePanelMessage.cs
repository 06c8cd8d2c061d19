namespace BrassKey.Game.Store.Skins;

/// <summary>What the wardrobe can be told.</summary>
public enum SkinStorePanelMessage
{
    /// <summary>The player tapped an outfit: [its id].</summary>
    Select = 0,

    /// <summary>Somebody else needs the screen.</summary>
    Leave = 1,

    /// <summary>The new outfit is put on at once.</summary>
    Wear = 2,

    /// <summary>An outfit changed hands.</summary>
    Refresh = 3,

    /// <summary>The wallet changed.</summary>
    RefreshProperty = 4,
}
