namespace BrassKey.Game.Frame.Effects;

/// <summary>What the pointing finger asks for.</summary>
public enum FingerCtrlType
{
    click = 0,
    drag = 1,
}
