using Svg;
using Svg.Model;
using Svg.Skia;

namespace BrassKey.Engine.Drawing;

/// <summary>
/// What drawings use from outside. They bring no fonts; the library would search the whole drawing for some each time it records
/// one picture of it.
/// </summary>
internal sealed class DrawingResources(SkiaModel model) : SkiaSvgAssetLoader(model), ISvgDocumentFontLoader
{
    void ISvgDocumentFontLoader.ClearDocumentFonts()
    {
    }

    IDisposable ISvgDocumentFontLoader.PushDocumentFonts(SvgDocument svgDocument) => Stream.Null;
}
