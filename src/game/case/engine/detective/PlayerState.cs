namespace BrassKey.Game.Case.Engine.Detective;

/// <summary>What the detective does and from which side she is seen. Each walk is followed by its rest.</summary>
public enum PlayerState
{
    None = -1,
    font_walk = 0,
    font_idle = 1,
    back_walk = 2,
    back_idle = 3,
    flank_walk = 4,
    flank_idle = 5,
    font_flank_walk = 6,
    font_flank_idle = 7,
    back_flank_walk = 8,
    back_flank_idle = 9,
    dance = 10,
    zhengce_zuo_idle = 11,
    zhengce_zuo_shuohua = 12,
}
