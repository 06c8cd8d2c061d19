namespace BrassKey.Game.Hotel.View.Rooms;

/// <summary>The frame over a place for furniture, which the player touches to buy or exchange what stands there.</summary>
public sealed class FurnitureHighLight : MonoBase
{
    private const float StepTime = 0.15f;
    private const int Blinks = 6;
    private const float AnyTime = 5;
    private const float SmallScale = 0.5f;

    private Sequence? tweener;

    public int RoomID { get; set; }

    public FurnitureType FType { get; set; }

    /// <summary>The seat, in rooms that have some.</summary>
    public int FuncIndex { get; set; }

    public HighLightState curState { get; private set; }

    /// <summary>Round what can be exchanged, and two round what the player has chosen.</summary>
    [Authored] public SceneObject[] frameObjs { get; set; } = [];

    /// <summary>Marks an empty place.</summary>
    [Authored] public SceneObject addObj { get; set; } = null!;
    [Authored] public RectTransform norAdd { get; set; } = null!;

    /// <summary>Marks what can be exchanged.</summary>
    [Authored] public RectTransform displayMark { get; set; } = null!;
    [Authored] public SceneObject btnArrowObj { get; set; } = null!;
    [Authored] public Image attentImg { get; set; } = null!;

    /// <summary>What a guest is missing, by <see cref="FurnitureType"/>; the first one stands for anything.</summary>
    [Authored] public Sprite[] attentSprites { get; set; } = [];

    private bool IsEmpty => curState is HighLightState.@lock or HighLightState.lock_focus;

    /// <summary>Whether a finger is on the plus sign or the brush, whichever is shown.</summary>
    public bool IsSignAt(Vector2 finger) => Object.ActiveInTree
        && ((IsEmpty && norAdd.Contains(finger)) || (curState == HighLightState.display && displayMark.Contains(finger)));

    public void Show(HighLightState state)
    {
        Object.Active = true;
        UpdateState(state);
        AttentHide();
    }

    public void Hide() => Object.Active = false;

    public void Focus(bool value) => UpdateState(IsEmpty
        ? value ? HighLightState.lock_focus : HighLightState.@lock
        : value ? HighLightState.focus : HighLightState.display);

    /// <summary>A guest needs what belongs here.</summary>
    public void Attent()
    {
        AttentHide();
        if (!IsEmpty) return;
        norAdd.Object.Active = false;
        attentImg.Object.Active = true;
        tweener = Sequence.Create(Object);
        tweener.AppendCall(() => Present((int)FType)).Append(attentImg.Rect.TweenScale(1, StepTime))
            .Append(attentImg.TweenAlpha(0, StepTime).SetLoops(Blinks, LoopType.Yoyo))
            .AppendCall(() => Present(0)).Append(attentImg.Rect.TweenScale(1, StepTime))
            .AppendWait(AnyTime)
            .AppendCall(AttentHide);
    }

    public void AttentHide()
    {
        tweener?.Kill();
        attentImg.Object.Active = false;
        norAdd.Object.Active = true;
    }

    private void Present(int kind)
    {
        attentImg.Sprite = attentSprites[kind];
        attentImg.SetNativeSize();
        attentImg.Color = Rgba.White;
        attentImg.Rect.Scale = new Vector2(SmallScale);
    }

    private void UpdateState(HighLightState state)
    {
        curState = state;
        addObj.Active = IsEmpty;
        btnArrowObj.Active = state == HighLightState.lock_focus;
        for (var i = 0; i < frameObjs.Length; i++) frameObjs[i].Active = state == (i == 0 ? HighLightState.display : HighLightState.focus);
    }
}
