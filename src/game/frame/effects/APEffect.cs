namespace BrassKey.Game.Frame.Effects;

/// <summary>The energy that flies from its counter to the case that costs it.</summary>
public sealed class APEffect : MonoBase
{
    private const float Duration = 0.5f;

    private Action? callBack;

    /// <summary>Flies after the target, which may move, then calls back and returns to its pool by itself.</summary>
    public void Play(Action? action, RectTransform followTarget)
    {
        callBack = action;
        Object.Active = true;
        Rect.Scale = Vector2.One;
        Utils.MoveTo(ResourcesType.levelList, Rect, followTarget, Duration, Arrive);
    }

    private void Arrive()
    {
        callBack?.Invoke();
        CommonResourcesManager.Push(Common.AP_EFFECT, this);
    }
}
