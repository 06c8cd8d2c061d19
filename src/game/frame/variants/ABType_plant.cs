namespace BrassKey.Game.Frame.Variants;

/// <summary>Whether the hotel has its production plant.</summary>
public enum ABType_plant
{
    A = 0,
    B = 1,
}
