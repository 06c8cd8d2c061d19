using BrassKey.Engine.Assets;
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Engine.Triggers.Model;
using BrassKey.Game.Frame.Texts;

namespace BrassKey.Workbench.Checks.Cases;

/// <summary>Measures every remark: its bubble stands on the lower edge of its place and grows upwards with the text.</summary>
internal static class BubbleCheck
{
    private const float FontSize = 34;
    private const float BesideText = 68;
    private const float AroundText = 70;
    private const float LowestBubble = 143;

    /// <summary>So much of a bubble may lie below the frame.</summary>
    private const float Margin = 12;

    public static IEnumerable<string> Run(CaseScene scene)
    {
        if (scene.Texts is not { } texts || AssetLibrary.Current.Load<Template>("kit/text") is not { } template) yield break;
        var label = template.Create().Need<TextBlend>();
        label.FontSize = FontSize;
        foreach (var remark in scene.Triggers.SelectMany(CaseScene.Results).Where(result => result.resultType == ResultType.OpenMonolog))
        {
            if (remark is not { monoAnchorTri: { } anchor, monologAsset.keys: [var key, ..] } || !texts.TryGetValue(key, out var text)) continue;
            if (!anchor.monologAnchor || anchor.monologSize.X <= BesideText)
            {
                yield return scene.Complain(anchor, $"is to hold \"{key}\": give it monologAnchor and a monologSize.");
                continue;
            }

            label.Rect.Width = anchor.monologSize.X - BesideText;
            label.text = text;
            if (Over(scene, anchor, Math.Max(LowestBubble, label.preferredHeight + AroundText)) is var over and > Margin)
                yield return scene.Complain(anchor, $"holds \"{key}\", which leaves the frame by {over:0}: move its monologOffSet or make it wider.");
        }

        label.Object.Destroy();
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
