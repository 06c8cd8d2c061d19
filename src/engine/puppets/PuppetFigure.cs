using SkiaSharp;

namespace BrassKey.Engine.Puppets;

/// <summary>A drawn figure, cut into the pieces that its bones carry. A puppet has one for each view and skin.</summary>
internal sealed class PuppetFigure
{
    private readonly Dictionary<PuppetMotion, FigureMotion> motions = [];
    private readonly FigureMotion rest;
    private PuppetSheet? sheet;

    public PuppetFigure(FigureBone[] bones, FigurePiece[] pieces, SKRect box)
    {
        Bones = bones;
        Pieces = pieces;
        Box = box;
        rest = new FigureMotion(this, null);
    }

    /// <summary>Parents stand before their children.</summary>
    public FigureBone[] Bones { get; }

    /// <summary>Back to front.</summary>
    public FigurePiece[] Pieces { get; }

    /// <summary>The figure as drawn, seen from the ground below it, y down.</summary>
    public SKRect Box { get; }

    public int Find(string bone) => Array.FindIndex(Bones, known => known.Name == bone);

    /// <summary>The motion as this figure plays it; without one it rests.</summary>
    public FigureMotion Bind(PuppetMotion? motion)
    {
        if (motion is null) return rest;
        if (!motions.TryGetValue(motion, out var bound)) motions[motion] = bound = new FigureMotion(this, motion);
        return bound;
    }

    /// <summary>The figure's pixels. One that grows gets finer ones in few steps, not in each frame.</summary>
    /// <param name="pixelsPerUnit">How large the window shows a canvas unit.</param>
    /// <param name="density">How many pixels a unit of the figure covers, which may itself be grown or shrunk.</param>
    public PuppetSheet SheetFor(float pixelsPerUnit, float density)
    {
        var growth = Math.Clamp((int)MathF.Ceiling(MathF.Log2(density / pixelsPerUnit * 0.95f)), 0, 2);
        if (sheet is null || sheet.PixelsPerUnit != pixelsPerUnit || sheet.Growth < growth)
            sheet = new PuppetSheet(this, pixelsPerUnit, growth);
        return sheet;
    }
}
