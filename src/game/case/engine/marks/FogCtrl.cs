namespace BrassKey.Game.Case.Engine.Marks;

/// <summary>Fog over the scene, in which only the detective and one other thing can be seen.</summary>
public sealed class FogCtrl : MonoCtrlBase
{
    [Authored] private FogImage thisImg { get; set; } = null!;

    private RectTransform? p1;
    private RectTransform? p2;

    /// <summary>How far one sees from the middle of a hole.</summary>
    public float Radius { set => thisImg.Radius = value; }

    public Rgba Color { set => thisImg.Color = value; }

    public void Init(RectTransform detective, RectTransform item) => (p1, p2) = (detective, item);

    public override void InitLayout() => Rect.Stretch();

    public override void OnUpdate()
    {
        if (!p1.Gone() && !p2.Gone()) thisImg.Target = new Vector4(Place(p1), Place(p2).X, Place(p2).Y);
    }

    /// <summary>Where something is in the fog, from 0 to 1.</summary>
    private Vector2 Place(RectTransform rect) => (Rect.ToLocal(rect.WorldPosition) - Rect.LocalMin) / Rect.Size;
}
