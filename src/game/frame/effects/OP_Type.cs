namespace BrassKey.Game.Frame.Effects;

/// <summary>What the hotel hands out.</summary>
public enum OP_Type
{
    coin = 0,
    star = 1,
    plant = 2,
}
