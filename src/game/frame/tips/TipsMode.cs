namespace BrassKey.Game.Frame.Tips;

/// <summary>The looks of a short notice.</summary>
public enum TipsMode
{
    normal = 0,
    decode = 1,
    service = 2,
    bottom = 3,
}
