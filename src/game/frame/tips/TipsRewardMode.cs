namespace BrassKey.Game.Frame.Tips;

/// <summary>Which counter a reward flies to.</summary>
public enum TipsRewardMode
{
    coin = 0,
    ap = 1,
    diamond = 2,
    star = 3,
}
