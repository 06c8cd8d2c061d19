using BrassKey.Engine.Drawing;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;

namespace BrassKey.Engine.Widgets;

/// <summary>A rectangle of one colour: dimmed backgrounds, and clear ones that only catch touches.</summary>
[TemplateKey("fill", nameof(Color))]
public sealed class Fill : Graphic
{
    protected internal override void Draw(Painter painter) => painter.Fill(Area, Color);
}
