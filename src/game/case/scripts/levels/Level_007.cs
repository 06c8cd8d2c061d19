/*
 * Uncovers the milk from the top down by shrinking the mask's bottom inset from full height to
 * zero. TakeMask must come first, as it stores the mask, its height and the step; Pour then starts
 * the run, and OnUpdate carries it out.
 */
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>The empty jug: milk falls out of a dipper, so many units a step.</summary>
public sealed class Level_007 : CaseScript, IActionEvent<object[]>, IActionEvent<string[]>
{
    private const float _totalAnimTime = 0.23f;
    private const int StepsPerSecond = 60;

    private RectMask? _naiMask;
    private float _naiMaskHeight;
    private float _topChange;
    private float _totalChange;
    private bool _isChanging;

    /// <summary>Shown when the milk has arrived.</summary>
    private VoTrigger? _completeCb;

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (!_isChanging) return;
        // A height of 138 gives about 10 a step: thirteen steps make 130 and the fourteenth is
        // capped at 138, so the comparison below is met exactly.
        _totalChange = Math.Min(_totalChange + _topChange, _naiMaskHeight);
        CutBelow(_naiMaskHeight - _totalChange);
        if (_totalChange < _naiMaskHeight) return;
        // Cleared first, so that a pour begun from within ShowItem isn't cancelled.
        _isChanging = false;
        _completeCb?.ShowItem();
    }

    [Call("naiMaskInit")]
    private void TakeMask([Caller] VoTrigger complete, RectMask mask)
    {
        (_completeCb, _naiMask) = (complete, mask);
        _naiMaskHeight = mask.Rect.Height;
        _topChange = _naiMaskHeight / (_totalAnimTime * StepsPerSecond);
    }

    [Call("jinai")]
    private void Pour()
    {
        if (_naiMask is null) return;
        _totalChange = 0;
        CutBelow(_naiMaskHeight);
        _isChanging = true;
    }

    private void CutBelow(float inset)
    {
        if (_naiMask is not null) _naiMask.Inset = _naiMask.Inset with { Bottom = inset };
    }
}
