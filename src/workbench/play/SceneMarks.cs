using System.Numerics;
using BrassKey.Engine;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Text;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Paths;
using BrassKey.Game.Case.Engine.Triggers;
using SkiaSharp;

namespace BrassKey.Workbench.Play;

/// <summary>
/// Shows an author what a room means to the detective: red where she can't walk, green where walks to things end, a blue dot
/// where she comes in, and the name of every trigger.
/// </summary>
public sealed class SceneMarks : Graphic
{
    private static readonly Rgba Blocked = Rgba.Parse("#B8434F70");
    private static readonly Rgba Arrival = Rgba.Parse("#5FA35B80");
    private static readonly Rgba Entrance = Rgba.Parse("#4B6089FF");

    private PathFinder floor = null!;
    private List<VoTrigger> triggers = [];

    /// <summary>Covers the case that is being played.</summary>
    public static void Cover(DecodeCtrl scene)
    {
        var room = scene.GetSceneContent().Object;
        var cover = new SceneObject("marks", room);
        cover.Rect.Stretch();
        var marks = cover.Add<SceneMarks>();
        marks.floor = scene.PathFinder!;
        marks.triggers = room.AllBelow<VoTrigger>();
        // Close-ups have no floor, but their triggers have names too.
        var names = new SceneObject("names", cover.Stage.Root);
        names.Rect.Stretch();
        foreach (var trigger in scene.Object.AllBelow<VoTrigger>()) Name(trigger, names);
    }

    protected override void Draw(Painter painter)
    {
        foreach (var cell in floor._Grids)
        {
            if (!cell.walkable) Fill(painter, Quad.Around(cell.position, new Vector2((Grid.Size / 2f) - 1)), Blocked);
        }

        foreach (var trigger in triggers)
        {
            var place = Rect.ToLocal(trigger.Rect.WorldPosition);
            if (trigger.sceneTrigger) Fill(painter, PathFinder.ArrivalArea(place, trigger.Rect.Size * trigger.Rect.Scale, trigger.stOffSet, trigger.stDir), Arrival);
            if (trigger.door) Fill(painter, Quad.Around(place + trigger.doorOffSet, new Vector2(12)), Entrance);
        }
    }

    private static void Fill(Painter painter, Quad area, Rgba colour) => painter.Fill(new SKRect(area.MinX, -area.MaxY, area.MaxX, -area.MinY), colour);

    private static void Name(VoTrigger trigger, SceneObject cover)
    {
        var holder = new SceneObject("name", cover);
        holder.Rect.SizeDelta = new Vector2(240, 40);
        holder.Rect.WorldPosition = trigger.Rect.WorldPosition;
        var label = holder.Add<Label>();
        label.Text = trigger.Object.Name;
        label.Color = Rgba.White;
        label.Style = new TextStyle { Size = 24, Bold = true, Anchor = Anchor.MiddleCenter, Outline = new TextOutline(Rgba.Black, 4) };
    }
}
