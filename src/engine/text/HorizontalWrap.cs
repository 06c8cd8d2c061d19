namespace BrassKey.Engine.Text;

/// <summary>What a line does that is wider than the box.</summary>
public enum HorizontalWrap
{
    Wrap,
    Overflow,
}
