using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Marks;
using BrassKey.Game.Case.Engine.Shared;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>Nine lamps that switch their neighbours, and steam in which two places can be seen until all of them burn.</summary>
public sealed class Level_013 : CaseScript, IActionEvent<object[]>, IActionEvent<string[]>
{
    private const int LightItemsCol = 3;
    private const int LightItemsRow = 3;

    /// <summary>Can always be seen.</summary>
    private const string Board = "T1";

    /// <summary>What a burning lamp shows, seen from near and from the room.</summary>
    private const string LitNear = "BR_t_liang";
    private const string LitFar = "BR_c_liang";

    /// <summary>Far enough for the whole board.</summary>
    private const float Sight = 235;
    private const float ClearingTime = 1.6f;

    private static readonly Rgba Steam = Rgba.Parse("#AAA5B0E6");

    /// <summary>Row by row; a lamp's state is 1 while it burns.</summary>
    private VoTrigger[] _tItems = [];
    private SceneObject[] _cItems = [];

    private FogCtrl? _fogCtrl;
    private bool _isFogInit;

    /// <summary>The room with the steam. Its state is 1 once that is gone.</summary>
    private VoTrigger? _subTrigger;

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (_fogCtrl is null || _subTrigger?.Object is not { ActiveInTree: true } room) return;
        if (!_isFogInit && Detective.Object.Parent == room && room.Find(Board) is { } board)
        {
            _fogCtrl.Init(new SceneObject("tempP", Detective.Object).Rect, board.Rect);
            _isFogInit = true;
        }

        _fogCtrl.OnUpdate();
    }

    [Call("lightGameInit_c")]
    private void TakeFarLamps([Count(LightItemsCol * LightItemsRow)] SceneObject[] lamps)
    {
        _cItems = lamps;
        ShowLamps();
    }

    [Call("lightGameInit_t")]
    private void TakeNearLamps([Count(LightItemsCol * LightItemsRow)] VoTrigger[] lamps)
    {
        _tItems = lamps;
        ShowLamps();
    }

    /// <param name="solved">Shown when all lamps burn.</param>
    /// <param name="pressed">The lamp's place on the board.</param>
    [Call("lightGame")]
    private void HandleLigthGame([Caller] VoTrigger solved, int pressed)
    {
        for (var i = 0; i < _tItems.Length; i++)
        {
            if (IsSwitched(i, pressed)) _tItems[i].stateValue = _tItems[i].stateValue == 0 ? 1 : 0;
        }

        ShowLamps();
        if (Array.TrueForAll(_tItems, lamp => lamp.stateValue != 0)) DestroyFog(solved);
    }

    /// <summary>For whoever likes the dark better than lamps.</summary>
    [Call("skipLightGame")]
    private void SkipLightGame([Caller] VoTrigger solved)
    {
        foreach (var lamp in _tItems) lamp.stateValue = 1;
        ShowLamps();
        DestroyFog(solved);
    }

    /// <param name="place">What is said and pointed at in the room stands above it, and can be seen.</param>
    [Call("fogInit")]
    private void CreateFog(VoTrigger room, SceneObject place)
    {
        _subTrigger = room;
        if (room.stateValue != 0 || _fogCtrl is not null) return;
        _fogCtrl = ResourcesUtils.Load<Template>(ResourcesType.common, DecodeCommon.FOG_CTRL_PATH)!.Create(place).Need<FogCtrl>();
        _fogCtrl.InitLayout();
        (_fogCtrl.Radius, _fogCtrl.Color) = (Sight, Steam);
    }

    /// <summary>A lamp switches itself and those beside, above and below it.</summary>
    private static bool IsSwitched(int lamp, int pressed) =>
        Math.Abs((lamp % LightItemsCol) - (pressed % LightItemsCol)) + Math.Abs((lamp / LightItemsCol) - (pressed / LightItemsCol)) <= 1;

    /// <summary>A saved game knows which lamps burn, but not how that looks.</summary>
    private void ShowLamps()
    {
        for (var i = 0; i < _tItems.Length; i++)
        {
            var isLit = _tItems[i].stateValue != 0;
            Show(_tItems[i].Object.Find(LitNear), isLit);
            if (i < _cItems.Length) Show(_cItems[i].Find(LitFar), isLit);
        }
    }

    private static void Show(SceneObject? light, bool isLit)
    {
        if (light is not null) light.Active = isLit;
    }

    private void DestroyFog(VoTrigger solved)
    {
        solved.ShowItem();
        if (_subTrigger is not null) _subTrigger.stateValue = 1;
        if (_fogCtrl?.Object is not { } fog) return;
        _fogCtrl = null;
        fog.TweenAlpha(0, ClearingTime).OnComplete(fog.Destroy);
    }
}
