namespace BrassKey.Engine.Text;

/// <summary>What happens to lines below the box: they are left out, or they stand outside.</summary>
public enum VerticalWrap
{
    Truncate,
    Overflow,
}
