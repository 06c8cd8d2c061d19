namespace BrassKey.Game.Frame.Variants;

/// <summary>When a case takes its stamina: at unlocking, or at looking closely.</summary>
public enum ABType_AP
{
    level = 0,
    focus = 1,
}
