namespace BrassKey.Game.Store.Skins;

/// <summary>What the wardrobe can be told.</summary>
public enum SkinStorePanelMessage
{
    /// <summary>Somebody else needs the screen.</summary>
    Leave = 1,

    /// <summary>The wallet changed.</summary>
    RefreshProperty = 4,
}
