using System.Numerics;
using BrassKey.Engine.Drawing;
using Svg;
using Svg.Skia;

namespace BrassKey.Engine.Puppets;

/// <summary>
/// Cuts a drawn figure into bones and pieces. A group that names its joint is a bone; what lies between two child bones is
/// one piece. It works on the drawing as it was understood, so colours that a group hands down arrive.
/// </summary>
internal sealed class FigureCutter
{
    private readonly ParsedDrawing drawing;
    private readonly SvgSceneNode figure;
    private readonly IReadOnlySet<string> hidden;
    private readonly string prefix;
    private readonly Vector2 ground;
    private readonly HashSet<(string Bone, string From)> borrowed = [];
    private readonly List<FigureBone> bones = [];
    private readonly List<FigurePiece> pieces = [];

    public FigureCutter(ParsedDrawing drawing, SvgSceneNode figure, IReadOnlySet<string> hidden)
    {
        this.drawing = drawing;
        this.figure = figure;
        this.hidden = hidden;
        prefix = Prefix(figure);
        ground = JointOf(figure);
    }

    /// <summary>Whether a group is a figure: a bone, or the plain group around one.</summary>
    public static bool IsFigure(SvgSceneNode node) => IsBone(node) || node.Children.Any(IsBone);

    public static bool IsBone(SvgSceneNode node) => Joint.IsIn(node);

    /// <summary>Cuts a bone's piece out of another figure too, for motions that need it in the hand.</summary>
    /// <returns>Whether both figures have that bone.</returns>
    public bool Borrow(string bone, string from)
    {
        if (!drawing.Groups.ContainsKey(prefix + bone) || Lender(bone, from) is null) return false;
        borrowed.Add((bone, from));
        return true;
    }

    public PuppetFigure Cut()
    {
        Cut(figure, -1);
        var box = ParsedDrawing.Bounds(figure);
        box.Offset(-ground.X, -ground.Y);
        return new PuppetFigure([.. bones], [.. pieces], box);
    }

    private static string Prefix(SvgSceneNode figure)
    {
        const string first = "hips";
        var id = figure.Children.FirstOrDefault(IsBone)?.ElementId;
        return id?.EndsWith(first, StringComparison.Ordinal) == true ? id[..^first.Length] : string.Empty;
    }

    /// <summary>A figure without a place on the ground hangs on the joint of its first bone.</summary>
    private static Vector2 JointOf(SvgSceneNode node)
    {
        try
        {
            return Joint.Of(IsBone(node) ? node : node.Children.First(IsBone));
        }
        catch (FormatException exception)
        {
            throw new PuppetException(exception.Message);
        }
    }

    /// <summary>An unpainted rectangle only tells how large the figure is.</summary>
    private static bool IsFrame(SvgSceneNode node) => node is { Element: SvgRectangle, Fill: null, Stroke: null };

    private SvgSceneNode? Lender(string bone, string from) =>
        drawing.Groups.GetValueOrDefault(from) is { } lender && IsFigure(lender) ? drawing.Groups.GetValueOrDefault(Prefix(lender) + bone) : null;

    private string NameOf(SvgSceneNode node) =>
        node.ElementId is { } id ? id.StartsWith(prefix, StringComparison.Ordinal) ? id[prefix.Length..] : id : string.Empty;

    private void Cut(SvgSceneNode node, int parent)
    {
        var name = NameOf(node);
        var index = bones.Count;
        var joint = JointOf(node);
        bones.Add(new FigureBone(name, parent, joint - ground));
        foreach (var (_, from) in borrowed.Where(item => item.Bone == name))
        {
            var lent = Lender(name, from)!;
            pieces.Add(new FigurePiece(index, from, drawing, [lent], joint - ground - JointOf(lent)));
        }

        var run = new List<SvgSceneNode>();
        foreach (var child in node.Children)
        {
            if (IsFrame(child) || hidden.Contains(NameOf(child))) continue;
            if (IsBone(child))
            {
                Finish(run, index);
                Cut(child, index);
            }
            else
            {
                run.Add(child);
            }
        }

        Finish(run, index);
    }

    private void Finish(List<SvgSceneNode> run, int bone)
    {
        if (run.Count > 0) pieces.Add(new FigurePiece(bone, null, drawing, run, -ground));
        run.Clear();
    }
}
