using BrassKey.Engine.Assets;
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Engine.Triggers.Model;
using BrassKey.Game.Case.Scripts.Talk;

namespace BrassKey.Workbench.Checks.Cases;

/// <summary>Measures every remark: its bubble stands on the lower edge of its place and grows upwards with the text.</summary>
internal static class BubbleCheck
{
    private const string Bubble = "case/monolog";

    /// <summary>So much of a bubble may lie below the frame.</summary>
    private const float Margin = 12;

    public static IEnumerable<string> Run(CaseScene scene)
    {
        if (scene.Texts is not { } texts || AssetLibrary.Current.Load<Template>(Bubble) is not { } template) yield break;
        var bubble = template.Create().Need<MonologCtrl>();
        foreach (var remark in scene.Triggers.SelectMany(CaseScene.Results).Where(result => result.resultType == ResultType.OpenMonolog))
        {
            if (remark is not { monoAnchorTri: { } anchor, monologAsset.keys: [var key, ..] } || !texts.TryGetValue(key, out var text)) continue;
            if (!anchor.monologAnchor || bubble.HeightOf(text, anchor.monologSize.X) is not { } height)
            {
                yield return scene.Complain(anchor, $"is to hold \"{key}\": give it monologAnchor and a monologSize.");
                continue;
            }

            if (Over(scene, anchor, height) is var over and > Margin)
                yield return scene.Complain(anchor, $"holds \"{key}\", which leaves the frame by {over:0}: move its monologOffSet or make it wider.");
        }

        bubble.Object.Destroy();
    }

    /// <summary>How far a bubble of some height reaches beyond its room or close-up.</summary>
    private static float Over(CaseScene scene, VoTrigger anchor, float height)
    {
        var area = scene.Root.Children[scene.RoomTriggers.Contains(anchor) ? 0 : 1].Rect;
        var half = area.Size / 2;
        var (x, foot) = (area.ToLocal(anchor.Rect.ToWorld(anchor.monologOffSet)), anchor.monologSize.Y / 2);
        var sides = MathF.Abs(x.X) + (anchor.monologSize.X / 2) - half.X;
        return Math.Max(sides, Math.Max(x.Y - foot + height - half.Y, -half.Y - (x.Y - foot)));
    }
}
