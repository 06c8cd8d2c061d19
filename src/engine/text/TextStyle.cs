namespace BrassKey.Engine.Text;

/// <summary>How a text looks and how it fills its box. Sizes are canvas units.</summary>
public sealed record TextStyle
{
    public float Size { get; init; } = 34;

    public Rgba Colour { get; init; } = Rgba.Black;

    public bool Bold { get; init; }

    public bool Italic { get; init; }

    /// <summary>Whether tags like &lt;b&gt; are obeyed, or shown as they are written.</summary>
    public bool RichText { get; init; } = true;

    public Anchor Anchor { get; init; }

    public HorizontalWrap Horizontal { get; init; }

    public VerticalWrap Vertical { get; init; }

    /// <summary>The distance of lines as a part of their natural distance.</summary>
    public float LineSpacing { get; init; } = 1;

    /// <summary>Chooses the largest whole size from <see cref="MinSize"/> to <see cref="MaxSize"/> that fits the box.</summary>
    public bool BestFit { get; init; }

    public float MinSize { get; init; } = 10;

    public float MaxSize { get; init; } = 40;

    /// <summary>The direction of the paragraph, which decides where its full stops and numbers stand.</summary>
    public bool RightToLeft { get; init; }

    public TextOutline? Outline { get; init; }
}
