using BrassKey.Game.Case.Engine.Shared;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Control;

/// <summary>Finds who gets an item that is dropped in the scene.</summary>
internal static class ItemTakers
{
    /// <summary>
    /// The topmost thing that has an answer to the item. What a small part has none for is meant for what lies around it, and
    /// in a close-up, where everything lies together, also for what lies behind it. What it hides gets nothing.
    /// </summary>
    public static VoTrigger? Find(string tag, Vector2 place)
    {
        List<VoTrigger> passed = [];
        foreach (var target in Utils.UiHittedAll<IItemTarget>(place))
        {
            if (target.Taker is not { } taker) return null;
            if (passed.Exists(part => !IsPartOf(part, taker))) continue;
            if (taker.Answers(tag)) return taker;
            passed.Add(taker);
        }

        return null;
    }

    /// <summary>What the item lies over, whether or not it has an answer.</summary>
    public static VoTrigger? Topmost(Vector2 place)
    {
        foreach (var target in Utils.UiHittedAll<IItemTarget>(place)) return target.Taker;
        return null;
    }

    private static bool IsPartOf(VoTrigger part, VoTrigger whole) =>
        DecodeCtrl.IsInside(part.Object, whole.Object) || (whole.Object.Tag == DecodeCommon.CTRL_TAG && !Covers(part.Rect, whole.Rect));

    private static bool Covers(RectTransform front, RectTransform behind)
    {
        var (min, max) = (behind.LocalMin, behind.LocalMax);
        return front.Contains(behind.ToWorld(min)) && front.Contains(behind.ToWorld(max))
            && front.Contains(behind.ToWorld(new(min.X, max.Y))) && front.Contains(behind.ToWorld(new(max.X, min.Y)));
    }
}
