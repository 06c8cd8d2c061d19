namespace BrassKey.Game.Store.Album;

/// <summary>What the album shows.</summary>
public enum IllustrationType
{
    None = 0,
    Visitor = 1,
    Furniture = 2,
}
