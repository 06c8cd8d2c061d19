using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>Gathers triangles with pixels from one sheet, and draws them with one call. Points count in pixels.</summary>
internal sealed unsafe partial class SheetBatch : IDisposable
{
    private const int MaxPoints = ushort.MaxValue;
    private const uint Opaque = 0xff00_0000;

    private readonly SKPaint paint = new();
    private readonly SKPaint copying = new();
    private Vector2[] points = new Vector2[1024];
    private Vector2[] texels = new Vector2[1024];
    private uint[] colours = new uint[1024];
    private ushort[] triangles = new ushort[2048];
    private int pointCount;
    private int triangleCount;
    private bool isTinted;
    private SKBlendMode mode;
    private SKColorFilter? filter;
    private SKCanvas? canvas;
    private PictureChanges? changes;

    /// <summary>Where the last triangles took their pixels from.</summary>
    public Sheet? Sheet { get; private set; }

    /// <param name="canvas">Where to.</param>
    /// <param name="changes">Hears what would be drawn, in place of the canvas.</param>
    public void Begin(SKCanvas canvas, PictureChanges? changes)
    {
        (this.canvas, this.changes) = (canvas, changes);
        Sheet = null;
    }

    /// <summary>Says how the next triangles are drawn. What was gathered for another way is drawn first.</summary>
    /// <param name="sheet">Where the pixels lie.</param>
    /// <param name="mode">How they meet the colour at the points: multiplied, or as the shape that is cut out of it.</param>
    /// <param name="filter">Changes the colours at the end.</param>
    public void Use(Sheet sheet, SKBlendMode mode, SKColorFilter? filter)
    {
        if (Sheet == sheet && this.mode == mode && this.filter == filter) return;
        Flush();
        (Sheet, this.mode, this.filter) = (sheet, mode, filter);
    }

    /// <summary>
    /// Shows an upright rectangle at once where there is no graphics card: triangles take the processor three times as long.
    /// </summary>
    /// <returns>False where only triangles will do.</returns>
    public bool Copy(Vector2 min, Vector2 max, Vector2 texelMin, Vector2 texelMax, uint colour)
    {
        var isPlain = texelMin == texelMax;
        if (changes is not null || Sheet!.IsOnCard || filter is not null || mode != SKBlendMode.Modulate
            || !(isPlain || (colour | Opaque) == uint.MaxValue) || !(min.X < max.X && min.Y < max.Y)) return false;
        Flush();
        canvas!.SetMatrix(SKMatrix.Identity);
        copying.Color = colour;
        var place = new SKRect(min.X, min.Y, max.X, max.Y);
        if (isPlain) canvas.DrawRect(place, copying);
        else canvas.DrawImage(Sheet.Image, new SKRect(texelMin.X, texelMin.Y, texelMax.X, texelMax.Y), place, Sheet.Smooth, copying);
        return true;
    }

    /// <summary>Makes room for points, and gives the number of the first one.</summary>
    public int Reserve(int newPoints, int newCorners)
    {
        if (pointCount + newPoints > MaxPoints) Flush();
        if (pointCount + newPoints > points.Length)
        {
            var size = Math.Max(points.Length * 2, pointCount + newPoints);
            Array.Resize(ref points, size);
            Array.Resize(ref texels, size);
            Array.Resize(ref colours, size);
        }

        if (triangleCount + newCorners > triangles.Length)
            Array.Resize(ref triangles, Math.Max(triangles.Length * 2, triangleCount + newCorners));
        return pointCount;
    }

    public void Point(Vector2 point, Vector2 texel, uint colour)
    {
        points[pointCount] = point;
        texels[pointCount] = texel;
        colours[pointCount++] = colour;
        isTinted |= colour != uint.MaxValue;
    }

    public void Triangle(int a, int b, int c)
    {
        triangles[triangleCount++] = (ushort)a;
        triangles[triangleCount++] = (ushort)b;
        triangles[triangleCount++] = (ushort)c;
    }

    public void Flush()
    {
        if (triangleCount > 0 && changes is not null)
        {
            var look = HashCode.Combine(Sheet, mode, filter, triangleCount);
            changes.Add(look, points.AsSpan(0, pointCount), texels.AsSpan(0, pointCount), colours.AsSpan(0, pointCount), canvas!.DeviceClipBounds);
        }
        else if (triangleCount > 0 && canvas is not null && Sheet is not null)
        {
            paint.Shader = Sheet.Shader;
            paint.ColorFilter = filter;
            canvas.SetMatrix(SKMatrix.Identity);
            fixed (Vector2* point = points, texel = texels)
            fixed (uint* colour = colours)
            fixed (ushort* triangle = triangles)
            {
                // The wrapper's own call takes arrays of just the right length, which would be garbage in every frame.
                var tints = isTinted || mode != SKBlendMode.Modulate ? colour : null;
                var vertices = MakeVertices(0, pointCount, point, texel, tints, triangleCount, triangle);
                DrawVertices(canvas.Handle, vertices, mode, paint.Handle);
                FreeVertices(vertices);
            }

            // A sheet that is still held here would be copied when the next picture comes to it.
            paint.Shader = null;
        }

        pointCount = triangleCount = 0;
        isTinted = false;
    }

    public void Dispose()
    {
        paint.Dispose();
        copying.Dispose();
    }

    [LibraryImport("libSkiaSharp", EntryPoint = "sk_vertices_make_copy")]
    [UnmanagedCallConv(CallConvs = [typeof(CallConvCdecl)])]
    private static partial nint MakeVertices(
        int triangleMode, int pointCount, Vector2* points, Vector2* texels, uint* colours, int indexCount, ushort* indices);

    [LibraryImport("libSkiaSharp", EntryPoint = "sk_canvas_draw_vertices")]
    [UnmanagedCallConv(CallConvs = [typeof(CallConvCdecl)])]
    private static partial void DrawVertices(nint canvas, nint vertices, SKBlendMode mode, nint paint);

    [LibraryImport("libSkiaSharp", EntryPoint = "sk_vertices_unref")]
    [UnmanagedCallConv(CallConvs = [typeof(CallConvCdecl)])]
    private static partial void FreeVertices(nint vertices);
}
