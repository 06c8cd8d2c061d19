using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Shared;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Screens.Case;

/// <content>How things come into the inventory and leave it.</content>
public sealed partial class PckOptionView
{
    private const string FindSound = "sfx_finditem";
    private const float FlyTime = 0.5f;

    /// <summary>What was taken from the scene lies hidden in the bar.</summary>
    private readonly List<SceneObject> collected = [];

    [Hears(PckOptionViewMessage.Change)]
    private void Change(PckItemCommand command)
    {
        if (command.initGrid)
        {
            foreach (var tag in command.tagList.Where(tag => !PckOptionPair.ContainsKey(tag))) Add(tag);
        }
        else if (command.ctrlType == PckItemCtrlType.add)
        {
            Collect(command, command.trigger!);
        }
        else if (command.tag is { } tag && !command.tagList.Contains(tag))
        {
            // Of a thing that was taken more than once, the rest stays.
            Remove(tag);
        }

        Relayout();
    }

    private PckGridOption Place(string tag)
    {
        var cell = PopCell();
        PckOptionPair.Add(tag, cell);
        places.Add(tag);
        return cell;
    }

    /// <summary>Puts back what the player had already.</summary>
    private void Add(string tag)
    {
        var cell = Place(tag);
        Fetch(tag, item => Fill(tag, cell, item));
    }

    private void Collect(PckItemCommand command, VoTrigger taken)
    {
        AudioManager.PlayOnce(DecodeResources.GetAudioClip(FindSound), AudioType.decode);
        if (command.itemType == PckItemType.usable) collected.Add(taken.Object);
        var tag = taken.itemTag!;
        if (PckOptionPair.TryGetValue(tag, out var known))
        {
            if (taken.reuseItem) FlyIn(command, taken, known);
            return;
        }

        var cell = Place(tag);
        Fetch(tag, item =>
        {
            if (Fill(tag, cell, item)) FlyIn(command, taken, cell);
            else taken.Object.Active = false;
        });
    }

    /// <returns>False when the place was given to something else before the item's picture came.</returns>
    private bool Fill(string tag, PckGridOption cell, PckItem item)
    {
        if (PckOptionPair.GetValueOrDefault(tag) == cell)
        {
            cell.Init(tag, item);
            return true;
        }

        AsyncAssetUtils.ReleaseInstance(item.Object);
        return false;
    }

    private void Remove(string tag)
    {
        if (!PckOptionPair.Remove(tag, out var cell)) return;
        places.Remove(tag);
        if (!cell.curPckItem.Gone()) AsyncAssetUtils.ReleaseInstance(cell.curPckItem.Object);
        Park(cell);
    }

    private void FlyIn(PckItemCommand command, VoTrigger taken, PckGridOption cell)
    {
        if (cell.curPckItem is not { } item) return;
        cell.ShowPckItem(false);
        var (place, scale) = (taken.Object.SiblingIndex, taken.Rect.Scale);
        taken.Object.SetParent(Object);
        // It arrives as large as the picture that takes its place.
        var size = item.Rect.Width * item.Rect.Scale.X;
        var target = new Vector2(size / Math.Max(taken.Rect.Width, taken.Rect.Height));
        StartRoutine(GameUtility.MoveTo(taken.Rect, cell.Rect, target, FlyTime, () =>
        {
            taken.Object.Active = false;
            // It may have been used up on its way.
            if (cell.curPckItem == item && !item.Gone()) cell.ShowPckItem(true);
            command.animationCallBack?.Invoke();
            if (taken.reuseItem) Return(taken, place, scale);
        }));
    }

    /// <summary>Puts a thing that can be taken again back where it was, hidden until the scene shows it.</summary>
    private static void Return(VoTrigger taken, int place, Vector2 scale)
    {
        taken.found = false;
        taken.Object.SetParent(taken.packItemOriParent, keepPlace: false);
        taken.Object.SiblingIndex = place;
        taken.Rect.WorldPosition = new Vector2(taken.packItemOriPos.X, taken.packItemOriPos.Y);
        taken.Rect.Scale = scale;
        if (taken.thisGraphic is { } graphic) graphic.Touch = taken.packItemRaycastTarget;
    }
}
