/*
 * Plays the part of the screen around a DecodeCtrl, so that a case can run without its real
 * interface. Open builds the detective and the scene from templates and starts the sub-scene named
 * by the saved record. From then on the scene talks back through Invoke, which notes each message
 * in Told and acts on the few that the scene cannot do without. Pointer events and frame updates
 * go the other way, straight to Ctrl, so Open must have run before them.
 */
using System.Numerics;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Input;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Detective;
using BrassKey.Game.Case.Engine.Hints;
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Screens.Case;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Widgets;

namespace BrassKey.Game.Tests.Case.Engine.Control;

/// <summary>Stands in for the case screen: an inventory in a row, sub-scenes without a map, and notes of everything else.</summary>
internal sealed class CaseHost : UIPanelBase, IEventSystemHelperPro
{
    /// <summary>
    /// The inventory cells by item tag, kept equal to the tag list of the latest refresh.
    /// </summary>
    private readonly Dictionary<string, PckGridOption> cells = [];
    /// <summary>
    /// Shared with Ctrl, which gets the same object in Init; a change of subLevelIndex takes effect
    /// with the next SceneStart.
    /// </summary>
    private DecodeLevelCommand command = null!;

    public DecodeCtrl Ctrl { get; private set; } = null!;

    public TargetCtrl Detective { get; private set; } = null!;

    /// <summary>What the scene told the screen, each with its first argument where that is a word or a switch.</summary>
    public List<string> Told { get; } = [];

    /// <summary>Runs when the open conversation has come to its end.</summary>
    public Action<string?>? DialogEnd { get; private set; }

    /// <summary>Pays for the close-up that the scene wants to open.</summary>
    public Action? Pay { get; private set; }

    public IReadOnlyDictionary<string, PckGridOption> Cells => cells;

    public void Open(DecodeLevelCommand command, DecodeLevelSaveData record, Action<List<VoTrigger>>? rewrite)
    {
        this.command = command;
        var key = command.curLvConfigAsset.key;
        Rect.Stretch();
        Detective = Make("Detective/Player").Need<TargetCtrl>();
        Detective.Object.Active = false;
        Ctrl = Make($"{key}/CtrlPanel").Need<DecodeCtrl>();
        // Runs before Init so that the scene is bound with the changed triggers. Inactive ones are
        // included, as a trigger may start hidden.
        rewrite?.Invoke(Ctrl.Object.AllBelow<VoTrigger>(includeInactive: true));
        // A case may have no tips. The result is then null, whereas Make throws for any other
        // missing template.
        var tips = AssetLibrary.Current.Load<Template>($"{key}/TipAsset.asset")?.Create().Need<TipAsset>();
        Ctrl.Init(this, command, record, Detective, tips);
        // A negative index in the record starts the first sub-scene: -1 becomes 0, while 2 stays
        // 2.
        command.subLevelIndex = Math.Max(record.curSubIndex, 0);
        Ctrl.SceneStart();
    }

    public override void Invoke(int id, params object?[] objs)
    {
        var message = (DecodePanelMessage)id;
        // Noted before the message is handled, so messages sent while a new sub-scene starts come
        // after the SwitchLevel that caused them. For example, SwitchLevel with 2 is noted as
        // "SwitchLevel 2"; a first argument of another type, or none, leaves the name alone.
        Told.Add(objs is [string or bool or int, ..] ? $"{message} {objs[0]}" : $"{message}");
        switch (message)
        {
            case DecodePanelMessage.SwitchLevel:
                command.subLevelIndex = (int)objs[0]!;
                Ctrl.SceneStart();
                break;
            // There is no talk to wait for, so the scene goes on at once.
            case DecodePanelMessage.AwaitTalk:
                ((Action)objs[0]!)();
                break;
            // The end of the conversation is only stored. The test decides when to call it, and a
            // later dialog replaces it.
            case DecodePanelMessage.OpenDialog:
                DialogEnd = (Action<string?>)objs[3]!;
                break;
            case DecodePanelMessage.ApGuide:
                Pay = (Action)objs[0]!;
                break;
            case DecodePanelMessage.RefreshPck:
                Refresh((PckItemCommand)objs[0]!);
                break;
        }
    }

    public void OnPointerDown(PointerEvent pointer) => Ctrl.Touches.OnPointerDown(pointer);

    public void OnPointerUp(PointerEvent pointer) => Ctrl.Touches.OnPointerUp(pointer);

    public void OnPointerClick(PointerEvent pointer) => Ctrl.Touches.OnPointerClick(pointer);

    public void OnBeginDrag(PointerEvent pointer) => Ctrl.Touches.OnBeginDrag(pointer);

    public void OnDrag(PointerEvent pointer) => Ctrl.Touches.OnDrag(pointer);

    public void OnEndDrag(PointerEvent pointer) => Ctrl.Touches.OnEndDrag(pointer);

    /// <summary>
    /// Reports the enter animation as completed right at the start, since none is played here.
    /// </summary>
    public override void OnStart() => OnAnimationCompleted(PanelActionType.enter, false);

    public override void OnUpdate() => Ctrl.OnUpdate();

    private static Template Find(string key) => AssetLibrary.Current.Load<Template>(key) ?? throw new ArgumentException($"There is no \"{key}\".");

    private SceneObject Make(string key) => Find(key).Create(Object);

    /// <summary>
    /// Brings the cells in line with the given tags: removes those no longer listed, adds the new
    /// ones and hides the object that was picked up.
    /// </summary>
    private void Refresh(PckItemCommand change)
    {
        // ToArray settles the list of removals before the loop starts to take cells out of the
        // dictionary.
        foreach (var gone in cells.Keys.Except(change.tagList).ToArray())
        {
            cells[gone].Object.Destroy();
            cells.Remove(gone);
        }

        // The filter runs tag by tag while cells are added, so a tag listed twice still gets one
        // cell.
        foreach (var tag in change.tagList.Where(tag => !cells.ContainsKey(tag)))
        {
            var cell = cells[tag] = Make("case/slot").Need<PckGridOption>();
            cell.Object.Tag = "PckItem";
            // The new cell is already counted: the first one lands at 150 - 540 = -390, the second
            // at -240.
            cell.Rect.LocalPosition = new Vector2((150 * cells.Count) - 540, -880);
            cell.Init(tag, Make($"{command.curLvConfigAsset.key}/PckItems/{tag}").Need<PckItem>());
        }

        if (change.trigger is { } taken) taken.Object.Active = false;
    }
}
