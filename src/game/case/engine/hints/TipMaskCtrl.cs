namespace BrassKey.Game.Case.Engine.Hints;

/// <summary>Darkens the scene behind a hint's text.</summary>
public sealed class TipMaskCtrl : MonoCtrlBase
{
    public override void InitLayout() => Rect.Stretch();

    public void Init() => Object.Active = true;

    public void Hide() => Object.Active = false;
}
