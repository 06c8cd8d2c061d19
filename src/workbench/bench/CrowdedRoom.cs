/*
 * Builds a dense scene straight under the stage's root, as a fixed load for measuring frames.
 * Build computes each position, picture and animation from the loop index, so the scene is the
 * same every time, and Put creates and places the items. It needs the current stage and asset
 * library, so it has to run as the start of a game.
 */
using System.Numerics;
using BrassKey.Engine;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Motion;
using BrassKey.Engine.Puppets;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Widgets;

namespace BrassKey.Workbench.Bench;

/// <summary>More than any screen of the game shows at once: 600 pictures, some on the move, 12 walkers and 40 texts.</summary>
public static class CrowdedRoom
{
    private static readonly string[] Pictures =
    [
        "ui_kit#icon_coin", "ui_kit#icon_diamond", "ui_kit#icon_star", "ui_kit#icon_hint", "ui_kit#icon_badge", "ui_kit#icon_goal",
        "ui_kit#label_tag", "ui_kit#tip_plate", "ui_kit#icon_settings", "ui_kit#icon_tasks", "ui_kit#button_round", "ui_kit#icon_map",
    ];

    private static readonly string[] Walkers = ["detective", "hotel_perla", "hotel_ruvo", "hotel_nilo", "hotel_aurelia", "waiter"];

    public static void Build()
    {
        var assets = AssetLibrary.Current;
        var room = new SceneObject("room", Stage.Current.Root);
        room.Rect.Stretch();
        var wall = new SceneObject("wall", room);
        wall.Rect.Stretch();
        wall.Add<Image>().Sprite = assets.Load<Sprite>("021/CtrlPanel#backdrop");
        // Starts at 1 because the wall is the first of the 600 pictures.
        for (var i = 1; i < 600; i++)
        {
            // 24 columns and 25 rows: picture 25 lands in column 1, row 1, at (83, 134), and the
            // last one, 599, at (1029, 1836).
            var shown = Put($"picture {i}", room, 40 + (i % 24 * 43), 60 + (i / 24 * 74), 64);
            shown.Add<Image>().Sprite = assets.Load<Sprite>(Pictures[i % Pictures.Length]);
            shown.Rect.Rotation = i % 3 * 10;
            // Pictures 10, 20 and so on up to 590 turn, 59 in all; the others keep their tilt of
            // 0, 10 or 20.
            if (i % 10 == 0) shown.Rect.TweenRotation(360, 4, Turn.Added).SetLoops(-1, LoopType.Incremental);
        }

        for (var i = 0; i < 12; i++)
        {
            var walker = Put($"walker {i}", room, 120 + (i % 4 * 240), 300 + (i / 4 * 500), 100);
            var figure = walker.Add<Skeleton>();
            figure.Data = assets.Load<PuppetData>(Walkers[i % Walkers.Length]);
            // Index 0 of Walkers, the detective, plays a different animation from the rest. The
            // offset of 0.1 for each walker keeps them from moving in step.
            figure.Puppet.Play(i % Walkers.Length == 0 ? "cemian" : "zoulu", loop: true, from: i * 0.1f);
            // The target is reckoned from the present position, so this has to come after Put has
            // placed the walker.
            walker.Rect.TweenX(walker.Rect.AnchoredPosition.X + 100, 2).SetLoops(-1, LoopType.Yoyo);
        }

        for (var i = 0; i < 40; i++)
        {
            // The room numbers run from 101 to 140, so no two texts are alike.
            var text = Put($"text {i}", room, 140 + (i % 4 * 260), 100 + (i / 4 * 180), 240).Add<Label>();
            (text.Text, text.Size, text.Color) = ($"Room {i + 101}, two guests", 30, Rgba.White);
        }
    }

    private static SceneObject Put(string name, SceneObject room, float x, float y, float size)
    {
        var item = new SceneObject(name, room);
        item.Rect.Size = new Vector2(size);
        item.Rect.WorldPosition = new Vector2(x, y);
        return item;
    }
}
