using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>Eight minutes of moon: light that comes and goes behind an edge, and a walk to where one sees the curtain rise.</summary>
public sealed class Level_010 : CaseScript, IActionEvent<string[]>, IActionEvent<object[]>
{
    private const float _totalAnimTime = 1;
    private const int StepsPerSecond = 60;

    private static readonly Vector3 BestSeat = new(173, -418, 0);

    private RectMask? _curLightMask;
    private float _lightMaskHeight;
    private float _topChange;
    private float _totalChange;
    private bool _isShow;
    private bool _isChanging;

    /// <summary>Any word sets the light in motion; one that names no direction keeps the last.</summary>
    void IActionEvent<string[]>.InvokeAction(VoTrigger? trigger, string[] value)
    {
        if (trigger?.Object.Get<RectMask>() is not { } mask) return;
        (_curLightMask, _lightMaskHeight) = (mask, mask.Rect.Height);
        _topChange = _lightMaskHeight / (_totalAnimTime * StepsPerSecond);
        (_totalChange, _isChanging) = (0, true);
        InvokeAction(trigger, value);
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (!_isChanging) return;
        _totalChange = Math.Min(_totalChange + _topChange, _lightMaskHeight);
        CutAbove(_isShow ? _lightMaskHeight - _totalChange : _totalChange);
        _isChanging = _totalChange < _lightMaskHeight;
    }

    [Call("lightMaskShow")]
    private void Reveal()
    {
        _isShow = true;
        CutAbove(_lightMaskHeight);
    }

    [Call("lightMaskHide")]
    private void Cover()
    {
        _isShow = false;
        CutAbove(0);
    }

    /// <param name="arrived">Shown when the detective is there.</param>
    /// <param name="room">One of the scene's rooms.</param>
    [Call("skipGame")]
    private void WalkToBestSeat([Caller] VoTrigger arrived, SceneObject room) =>
        room.Parent?.Parent?.Get<DecodeCtrl>()?.Invoke((int)DecodeCommand.DetectiveMove, BestSeat, arrived);

    private void CutAbove(float inset)
    {
        if (_curLightMask is not null) _curLightMask.Inset = _curLightMask.Inset with { Top = inset };
    }
}
