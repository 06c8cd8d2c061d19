using BrassKey.Game.Case.Engine.Detective;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Paths;

/// <summary>Draws the detective before or behind the things she passes.</summary>
public abstract partial class PathFinder
{
    /// <summary>How far to both sides of the figure things matter.</summary>
    private const float SideMargin = 60;

    /// <summary>The first children of a sub-scene are its backdrops.</summary>
    private const int FirstIndex = 2;

    private readonly List<VoTrigger> neighbours = [];

    public void ChangePlayerLayer(TargetCtrl player)
    {
        var figure = player.Rect;
        var place = ScenePlace(figure);
        var (min, max) = (place + figure.LocalMin, place + figure.LocalMax);
        voTriggerTree.SearchArea(new Quad(min.X - SideMargin, min.Y, max.X + SideMargin, max.Y), neighbours);
        // A script may have put her into something else than her room.
        neighbours.RemoveAll(trigger => trigger.Object.Parent != figure.Object.Parent);
        if (neighbours.Count == 0) return;

        // In front of the last thing she stands before; else behind all of them.
        var passed = neighbours.Where(trigger => IsBefore(trigger, min.Y)).ToArray();
        var index = passed.Length > 0
            ? passed.Max(trigger => trigger.Object.SiblingIndex) + 1
            : neighbours.Min(trigger => trigger.Object.SiblingIndex);
        // The others move up when the figure leaves its old place.
        if (index > figure.Object.SiblingIndex) index--;
        if (index >= FirstIndex && index != figure.Object.SiblingIndex) figure.Object.SiblingIndex = index;
    }

    /// <summary>Whether the feet stand nearer to the eye than the ground that the thing takes up.</summary>
    private bool IsBefore(VoTrigger trigger, float feet) =>
        feet < ScenePlace(trigger.Rect).Y + trigger.rbOffSet.Y + (trigger.rbSize.Y * MathF.Abs(trigger.Rect.Scale.Y) / 2);
}
