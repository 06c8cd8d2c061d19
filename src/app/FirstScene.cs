/*
 * Builds a small scene in which a click on the lamp flips a stored number and recolours lamp and
 * background. The number in the store is the only state; Light reads it anew each time.
 */
using System.Numerics;
using BrassKey.Engine;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Storage;
using BrassKey.Engine.Run;
using BrassKey.Engine.Widgets;

namespace BrassKey.App;

/// <summary>A lamp to switch on and off.</summary>
internal static class FirstScene
{
    /// <summary>
    /// Needs a current game run with a KeyValueStore and a current stage.
    /// </summary>
    public static void Make()
    {
        var store = GameRun.Current.Need<KeyValueStore>();
        var root = Stage.Current.Root;
        var night = Add(root, "Night", new Vector2(Stage.Width, Stage.Height), Rgba.Parse("#1d2740"));
        Add(root, "Rim", new Vector2(560, 560), Rgba.Parse("#8a5435"));
        var lamp = Add(root, "Lamp", new Vector2(500, 500), Rgba.Parse("#b9802f"));
        lamp.Touch = true;
        lamp.Object.Add<Button>().AddListener(() =>
        {
            // Turns 0 into 1 and 1 into 0.
            store.SetInt("lamp", 1 - store.GetInt("lamp"));
            Light();
        });
        // Shows what the store already holds, before any click.
        Light();

        void Light()
        {
            var lit = store.GetInt("lamp") == 1;
            lamp.Color = Rgba.Parse(lit ? "#ffe2a0" : "#b9802f");
            night.Color = Rgba.Parse(lit ? "#4b6089" : "#1d2740");
        }
    }

    private static Fill Add(SceneObject parent, string name, Vector2 size, Rgba color)
    {
        var item = new SceneObject(name, parent);
        item.Rect.SizeDelta = size;
        var fill = item.Add<Fill>();
        fill.Color = color;
        return fill;
    }
}
