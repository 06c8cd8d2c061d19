using System.Numerics;
using BrassKey.Engine.Scene;
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Engine.Shared;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Engine.Triggers.Model;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Frame.Saves;

namespace BrassKey.Game.Tests.Case.Engine.Control;

/// <summary>A headless game that plays one case. It can be left and taken up again.</summary>
internal sealed class CaseGame : RealGame
{
    private readonly string key;
    private Action<List<VoTrigger>>? rewrite;

    public CaseGame(string key)
    {
        this.key = key;
        Start();
    }

    public CaseHost Screen { get; private set; } = null!;

    public DecodeLevelSaveData Record { get; private set; } = null!;

    public LevelListData ListData { get; private set; } = null!;

    public Vector2 Feet => Screen.Ctrl.GetSceneContent().ToLocal(Screen.Detective.Rect.WorldPosition);

    /// <summary>Lets a trigger count in its state how often something happens.</summary>
    public static void Note(VoTrigger trigger, ActionType type) => Note(trigger, new VoEvent { actionType = type });

    /// <inheritdoc cref="Note(VoTrigger, ActionType)"/>
    public static void Note(VoTrigger trigger, VoEvent item)
    {
        trigger.loopLogic = true;
        trigger.curentLogicID = 0;
        item.results = [new TriggerResult { resultType = ResultType.ChangeState, operationType = OperationType.Add, stateValue = 1 }];
        trigger.clauses = [new Clause { events = [item] }];
    }

    /// <summary>Closes the game, as it is now, and opens the case again.</summary>
    /// <param name="change">Rewrites the scene before it is bound.</param>
    public void LeaveAndReturn(Action<List<VoTrigger>>? change = null)
    {
        rewrite = change;
        Screen.Ctrl.SaveLevelProgress();
        Host.Dispose();
        Start();
    }

    public VoTrigger Trigger(int id) => Screen.Ctrl.GetVoTriggerByID(id)!;

    public Vector2 Middle(int id) => Trigger(id).GetPicCenterWorldPosition();

    /// <summary>Taps a trigger's object and lets the detective arrive.</summary>
    public void WalkTo(int id)
    {
        Host.Tap(Middle(id));
        Host.Advance(6);
    }

    private void Start()
    {
        Open(() => DecodeResources.Init(OpenCase));
        Host.Advance(0.5);
    }

    private void OpenCase()
    {
        Record = FileUtils.ReadData<DecodeLevelSaveData>($"LevelProcessData_{key}") ?? new();
        var list = LevelManager.Instance.LevelSaveData.levelDatas;
        if (!list.Exists(data => data.ID == key)) list.Add(new() { ID = key });
        ListData = list.Find(data => data.ID == key)!;
        Screen = new SceneObject("CaseHost", Panels.CanvasRoot.Object).Add<CaseHost>();
        Screen.Open(new() { curLvConfigAsset = new() { key = key, multiple = true }, LevelListData = ListData }, Record, rewrite);
    }
}
