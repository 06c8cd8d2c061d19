namespace BrassKey.Game.Frame.Variants;

/// <summary>Which tables of the store and of unlocking apply.</summary>
public enum ABType_StoreAndUnlock
{
    A = 0,
    B = 1,
    C = 2,
}
