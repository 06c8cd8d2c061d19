namespace BrassKey.Game.Case.Screens.Case;

/// <summary>A room on the map.</summary>
public sealed class SubLevelAssetData
{
    /// <summary>The room's number.</summary>
    public string levelID = "";

    /// <summary>Where it stands, from the map's middle.</summary>
    public Vector2 position;
    public Sprite? stamp;
}
