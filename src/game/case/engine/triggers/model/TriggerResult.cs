using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Detective;
using BrassKey.Game.Case.Engine.Dialogs;

namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>One thing that happens when an event fires. Only the fields of its kind matter.</summary>
public sealed class TriggerResult
{
    /// <summary>The author's note.</summary>
    public string? descript;
    public ResultType resultType;

    /// <summary>Where a target is left out, the trigger itself is meant.</summary>
    [For(ResultType.Animation)]
    public VoTrigger? animItem;

    /// <summary>Shown when the animation ends.</summary>
    [For(ResultType.Animation)]
    public VoTrigger? callItem;
    [For(ResultType.Animation)]
    public AnimationOperationType animOpeType;
    [For(ResultType.Animation)]
    public int animID;
    [For(ResultType.ChangeSprite)]
    public List<VoTrigger> showItems = [];
    [For(ResultType.ChangeSprite)]
    public List<VoTrigger> hideItems = [];
    [For(ResultType.ChangeState)]
    public VoTrigger? stateTargetGo;
    [For(ResultType.ChangeState)]
    public OperationType operationType = OperationType.Set;
    [For(ResultType.ChangeState)]
    public int stateValue;
    [For(ResultType.ChangeColor)]
    public VoTrigger? colorTargetGo;
    [For(ResultType.ChangeColor)]
    public Rgba targetColor;
    [For(ResultType.AddToDragList)]
    public VoTrigger? dragItem;

    /// <summary>Holds the dragged object on this line of its parent; 0 leaves it free.</summary>
    [For(ResultType.AddToDragList)]
    public float dragItemX;

    /// <inheritdoc cref="dragItemX"/>
    [For(ResultType.AddToDragList)]
    public float dragItemY;

    /// <summary>The object stays where it is while the finger drags.</summary>
    [For(ResultType.AddToDragList)]
    public bool moveCanvas;
    [For(ResultType.RemoveTpDragList)]
    public VoTrigger? noDragItem;
    [For(ResultType.ChangePosition, ResultType.ChangeRotate, ResultType.ChangeScale)]
    public VoTrigger? tsfItem;
    [For(ResultType.ChangePosition, ResultType.ChangeRotate, ResultType.ChangeScale)]
    public Vector3 endValue = Vector3.One;

    /// <summary>Adds the value instead of setting it.</summary>
    [For(ResultType.ChangePosition, ResultType.ChangeRotate, ResultType.ChangeScale)]
    public bool increment;
    [For(ResultType.ChangeRayCast)]
    public VoTrigger? raycastItem;
    [For(ResultType.ChangeRayCast)]
    public bool enable;
    [For(ResultType.PlaySound, Needed = true)]
    public SoundClip? soundClip;
    [For(ResultType.PlaySound)]
    public AnimationOperationType soundOpeType;
    [For(ResultType.PlaySound)]
    public bool soundLoop;
    [For(ResultType.PlaySound)]
    public float volume = 1;
    [For(ResultType.ChangeSibling)]
    public VoTrigger? sibingItem;

    /// <summary>The place among the siblings, back to front; below 0 in front of all.</summary>
    [For(ResultType.ChangeSibling)]
    public int sibingindex = -1;
    [For(ResultType.MobileVibration)]
    public int vibCount = 1;
    [For(ResultType.ResetDurTimmer, Needed = true)]
    public VoTrigger? durTarItem;
    [For(ResultType.IncentiveVideo)]
    public VoTrigger? incentiveTrigger;

    /// <summary>The trigger that the case script is told.</summary>
    [For(ResultType.InvokeAction)]
    public VoTrigger? actionTrigger;
    [For(ResultType.InvokeAction)]
    public ActionParamType paramType;
    [For(ResultType.InvokeAction)]
    public int[]? actParamsInt;
    [For(ResultType.InvokeAction)]
    public bool[]? actParamsBool;
    [For(ResultType.InvokeAction)]
    public float[]? actParamsFloat;
    [For(ResultType.InvokeAction)]
    public string[]? actParamsString;
    [For(ResultType.InvokeAction)]
    public AnyReference[]? actParamsObject;
    [For(ResultType.ChangeLogicID)]
    public VoTrigger? logicItem;

    /// <summary>The clause to go to; 0 goes to the next one.</summary>
    [For(ResultType.ChangeLogicID)]
    public int logicid;
    [For(ResultType.OpenDialog, Needed = true)]
    public DialogAsset? dialogAsset;
    [For(ResultType.OpenMonolog, Needed = true)]
    public MonologAsset? monologAsset;

    /// <summary>What the bubble hangs at.</summary>
    [For(ResultType.OpenMonolog, Needed = true)]
    public VoTrigger? monoAnchorTri;
    [For(ResultType.SkeletonAnimation, Needed = true)]
    public Skeleton? skeleton;
    [For(ResultType.SkeletonAnimation)]
    public AnimationOperationType skeletonAnimationOperationType;

    /// <summary>Without a name the figure takes the pose as drawn.</summary>
    [For(ResultType.SkeletonAnimation)]
    public string? skeletonAnimationName;
    [For(ResultType.SkeletonAnimation)]
    public bool skeletonAnimationLoop = true;
    [For(ResultType.PlayerComeIn)]
    public float playerScale = 1;
    [For(ResultType.PlayerComeIn)]
    public Rgba playerColor = Rgba.White;
    [For(ResultType.PlayerComeIn)]
    public SceneTargetDir playerDir = SceneTargetDir.Down;
    [For(ResultType.ChangeDetictiveSkin)]
    public DetectiveSkin detectiveSkin;
    [For(ResultType.SwitchLevels)]
    public int switchLevelID = -1;
    [For(ResultType.DisplayCtrlFadeImg)]
    public bool displayCtrlFadeImg;
    [For(ResultType.SwitchPlayerMove)]
    public bool PlayerCanMove;

    /// <summary>Ends the walk that is under way.</summary>
    [For(ResultType.SwitchPlayerMove)]
    public bool killAction;
    [For(ResultType.PlayerMove)]
    public Vector3 playerMovePos;

    /// <summary>Shown when the detective has arrived.</summary>
    [For(ResultType.PlayerMove)]
    public VoTrigger? moveCb;
    [For(ResultType.ChangePlayerScale)]
    public float changePlayerScale = 1;
    [For(ResultType.ChangePlayerScale)]
    public bool changePlayerAnim = true;
    [For(ResultType.DramaCtrlMask)]
    public bool dramaShowCtrlMask = true;
    [For(ResultType.RemoveTipMark, ResultType.TipMark, Needed = true)]
    public string? tipMarkKey;
    [For(ResultType.TipMarkStep, Needed = true)]
    public string? tipID;
    [For(ResultType.TipMarkStep)]
    public int tipStep;
    [For(ResultType.CtrlContent)]
    public bool showCtrlContent = true;
    [For(ResultType.UnlockMap)]
    public bool unlockMap = true;
    [For(ResultType.DialogMarkCtrl)]
    public VoTrigger? dialogMarkTrigger;
    [For(ResultType.DialogMarkCtrl)]
    public bool dialogMarkShow;
    [For(ResultType.TutorialNextStep)]
    public string? turMark;
    [For(ResultType.DoorMark)]
    public VoTrigger? doorMarkTrigger;
    [For(ResultType.DoorMark)]
    public bool doorOpen;
    [For(ResultType.PlayerAnimation)]
    public PlayerState playerState = PlayerState.dance;
    [For(ResultType.PlayerAnimation)]
    public bool playerAnimFilpX;
    [For(ResultType.ChangeDoor)]
    public VoTrigger? door_entrance;
    [For(ResultType.ChangeDoor)]
    public VoTrigger? door_exit;
    [For(ResultType.ChangePass_Exit)]
    public VoTrigger? pass_exit;
    [For(ResultType.PlayerPosition)]
    public Vector3 playerPos;
    [For(ResultType.PlayerPosition)]
    public SceneTargetDir playerPosDir = SceneTargetDir.Down;
    [For(ResultType.PlayerAlphaTrans)]
    public float playerAlphaTransDua = 1;
    [For(ResultType.CollectPckItem)]
    public VoTrigger? collect_pck_item;
    [For(ResultType.DeletePckItems, Needed = true)]
    public string[]? delete_pckItems;

    /// <summary>The call of the case script that belongs to this result; none in a case without a script.</summary>
    private Action? actionMessage;

    /// <summary>What the case script is given: the list of the call's kind, or all that hold anything.</summary>
    public object[] ActionLists => paramType switch
    {
        ActionParamType.@bool => [actParamsBool ?? []],
        ActionParamType.@int => [actParamsInt ?? []],
        ActionParamType.@float => [actParamsFloat ?? []],
        ActionParamType.@string => [actParamsString ?? []],
        ActionParamType.Object => [actParamsObject ?? []],
        ActionParamType.objectArray =>
            [.. new Array?[] { actParamsBool, actParamsFloat, actParamsInt, actParamsString, actParamsObject }.Where(list => list is { Length: > 0 })!],
        _ => [],
    };

    /// <summary>Whether a case script hears the call.</summary>
    public bool IsHeard => actionMessage is not null;

    /// <summary>Ties the result to the case script, once, when the scene is bound.</summary>
    public void SpawnAction(DecodeLevelBase? levelBase) => actionMessage = paramType switch
    {
        ActionParamType.@void when levelBase is IActionEvent script => () => script.InvokeAction(actionTrigger),
        ActionParamType.@bool => Call<bool>(levelBase),
        ActionParamType.@int => Call<int>(levelBase),
        ActionParamType.@float => Call<float>(levelBase),
        ActionParamType.@string => Call<string>(levelBase),
        ActionParamType.Object => Call<AnyReference>(levelBase),
        ActionParamType.objectArray when levelBase is IActionEvent<object[]> script => () => script.InvokeAction(actionTrigger, ActionLists),
        _ => null,
    };

    public void ActionMessageInvoke() => actionMessage?.Invoke();

    /// <returns>None when the script doesn't take such values.</returns>
    private Action? Call<T>(DecodeLevelBase? levelBase) =>
        levelBase is IActionEvent<T[]> script ? () => script.InvokeAction(actionTrigger, (T[])ActionLists[0]) : null;
}
