using System.Numerics;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Run;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;
using BrassKey.Engine.Text;
using SkiaSharp;

namespace BrassKey.Engine.Widgets;

/// <summary>Shows a text in its rectangle.</summary>
[TemplateKey("text", nameof(Text))]
public class Label : Graphic
{
    private readonly TextBlock block;
    private readonly List<(int Icon, SKRect Place)> iconPlaces = [];

    public Label()
    {
        block = new TextBlock(GameRun.Current.Need<FontLibrary>()) { Icons = (_, icon, place, _) => iconPlaces.Add((icon, place)) };
    }

    [Authored] public string Text
    {
        get => block.Text;
        set
        {
            if (block.Text == value) return;
            block.Text = value;
            Changed();
        }
    }

    [Authored] public TextStyle Style
    {
        get => block.Style;
        set
        {
            if (block.Style == value) return;
            block.Style = value;
            Changed();
        }
    }

    // The parts of the style that templates name one by one.
    [Authored] public float Size
    {
        get => Style.Size;
        set => Style = Style with { Size = value, MaxSize = value };
    }

    [Authored] public bool Bold
    {
        get => Style.Bold;
        set => Style = Style with { Bold = value };
    }

    [Authored] public Anchor Align
    {
        get => Style.Anchor;
        set => Style = Style with { Anchor = value };
    }

    /// <summary>Whether lines end at the rectangle's edge.</summary>
    [Authored] public bool Wrap
    {
        get => Style.Horizontal == HorizontalWrap.Wrap;
        set => Style = Style with { Horizontal = value ? HorizontalWrap.Wrap : HorizontalWrap.Overflow };
    }

    [Authored] public float LineSpacing
    {
        get => Style.LineSpacing;
        set => Style = Style with { LineSpacing = value };
    }

    /// <summary>The smallest size to which the text may shrink to fit; 0 keeps it as it is.</summary>
    [Authored] public float Shrink
    {
        get => Style.BestFit ? Style.MinSize : 0;
        set => Style = Style with { BestFit = value > 0, MinSize = value > 0 ? value : Style.MinSize };
    }

    /// <summary>The pictures that the tags &lt;sprite=0&gt;, &lt;sprite=1&gt; ... stand for.</summary>
    [Authored] public Sprite[]? Icons { get; set; }

    /// <summary>How much of the text is typed already, in units as written.</summary>
    public int ShownUnits { get; set; } = int.MaxValue;

    /// <summary>The same, in finished signs, for scripts whose letters join.</summary>
    public int ShownSigns { get; set; } = int.MaxValue;

    public int SignCount => Laid().ClusterCount;

    public float PreferredWidth => Laid().PreferredWidth;

    public float PreferredHeight => Laid().PreferredHeight;

    /// <summary>Whether the rectangle holds the text, be it in its smallest letters.</summary>
    public bool HasRoom => Laid().HasRoom;

    public override Vector2 PreferredSize => new(PreferredWidth, PreferredHeight);

    protected internal override void Draw(Painter painter)
    {
        if (Text.Length == 0) return;
        var area = Area;
        Laid();
        // The object's own colour colours the text; tags may differ from it.
        if (Style.Colour != Color.WithAlpha(1)) block.Style = Style with { Colour = Color.WithAlpha(1) };
        iconPlaces.Clear();
        var corner = new Vector2(area.Left, area.Top);
        var alpha = painter.Alpha * Color.A;
        painter.Tell(ShownSigns < int.MaxValue
            ? block.DrawClusters(painter.Raw(), corner, ShownSigns, alpha)
            : block.Draw(painter.Raw(), corner, ShownUnits, alpha));
        foreach (var (icon, place) in iconPlaces)
        {
            if (Icons is not null && icon < Icons.Length) painter.Draw(Icons[icon], place, Rgba.White.WithAlpha(Color.A));
        }
    }

    protected internal override void Destroyed() => block.Dispose();

    private TextBlock Laid()
    {
        var size = Rect.Size;
        block.Width = size.X;
        block.Height = size.Y;
        return block;
    }

    private void Changed()
    {
        if (IsAttached) PreferredSizeChanged();
    }
}
