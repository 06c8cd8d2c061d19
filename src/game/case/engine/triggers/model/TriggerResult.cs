using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Detective;
using BrassKey.Game.Case.Engine.Paths;
using BrassKey.Game.Case.Scripts.Dialogs;

namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>One thing that happens when an event fires. Only the fields of its kind matter.</summary>
public sealed class TriggerResult
{
    /// <summary>The author's note.</summary>
    public string? descript;
    public ResultType resultType;

    /// <summary>Where a target is left out, the trigger itself is meant.</summary>
    public VoTrigger? animItem;

    /// <summary>Shown when the animation ends.</summary>
    public VoTrigger? callItem;
    public AnimationOperationType animOpeType;
    public int animID;
    public List<VoTrigger> showItems = [];
    public List<VoTrigger> hideItems = [];
    public VoTrigger? stateTargetGo;
    public OperationType operationType = OperationType.Set;
    public int stateValue;
    public VoTrigger? colorTargetGo;
    public Rgba targetColor;
    public VoTrigger? dragItem;

    /// <summary>Holds the dragged object on this line of its parent; 0 leaves it free.</summary>
    public float dragItemX;

    /// <inheritdoc cref="dragItemX"/>
    public float dragItemY;

    /// <summary>The object stays where it is while the finger drags.</summary>
    public bool moveCanvas;
    public VoTrigger? noDragItem;
    public VoTrigger? tsfItem;
    public Vector3 endValue = Vector3.One;

    /// <summary>Adds the value instead of setting it.</summary>
    public bool increment;
    public VoTrigger? raycastItem;
    public bool enable;
    public SoundClip? soundClip;
    public AnimationOperationType soundOpeType;
    public bool soundLoop;
    public float volume = 1;
    public VoTrigger? sibingItem;

    /// <summary>The place among the siblings, back to front; below 0 in front of all.</summary>
    public int sibingindex = -1;
    public int vibCount = 1;
    public VoTrigger? durTarItem;
    public VoTrigger? incentiveTrigger;

    /// <summary>The trigger that the case script is told.</summary>
    public VoTrigger? actionTrigger;
    public ActionParamType paramType;
    public int[]? actParamsInt;
    public bool[]? actParamsBool;
    public float[]? actParamsFloat;
    public string[]? actParamsString;
    public AnyReference[]? actParamsObject;
    public VoTrigger? logicItem;

    /// <summary>The clause to go to; 0 goes to the next one.</summary>
    public int logicid;
    public DialogAsset? dialogAsset;
    public MonologAsset? monologAsset;

    /// <summary>What the bubble hangs at.</summary>
    public VoTrigger? monoAnchorTri;
    public Skeleton? skeleton;
    public AnimationOperationType skeletonAnimationOperationType;

    /// <summary>Without a name the figure takes the pose as drawn.</summary>
    public string? skeletonAnimationName;
    public bool skeletonAnimationLoop = true;
    public float playerScale = 1;
    public Rgba playerColor = Rgba.White;
    public SceneTargetDir playerDir = SceneTargetDir.Down;
    public DetectiveSkin detectiveSkin;
    public int switchLevelID = -1;
    public bool displayCtrlFadeImg;
    public bool PlayerCanMove;

    /// <summary>Ends the walk that is under way.</summary>
    public bool killAction;
    public Vector3 playerMovePos;

    /// <summary>Shown when the detective has arrived.</summary>
    public VoTrigger? moveCb;
    public float changePlayerScale = 1;
    public bool changePlayerAnim = true;
    public bool dramaShowCtrlMask = true;
    public string? tipMarkKey;
    public string? tipID;
    public int tipStep;
    public bool showCtrlContent = true;
    public bool unlockMap = true;
    public VoTrigger? dialogMarkTrigger;
    public bool dialogMarkShow;
    public string? turMark;
    public VoTrigger? doorMarkTrigger;
    public bool doorOpen;
    public PlayerState playerState = PlayerState.dance;
    public bool playerAnimFilpX;
    public VoTrigger? door_entrance;
    public VoTrigger? door_exit;
    public VoTrigger? pass_exit;
    public Vector3 playerPos;
    public SceneTargetDir playerPosDir = SceneTargetDir.Down;
    public float playerAlphaTransDua = 1;
    public VoTrigger? collect_pck_item;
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
