using System.Numerics;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;

namespace BrassKey.Engine.Widgets;

/// <summary>
/// Places the active children in a column, a row or a grid, and can take the size that they need. Changes are followed
/// before the next picture, or at once with <see cref="Rebuild"/>.
/// </summary>
[TemplateKey("layout", nameof(Kind))]
public sealed class LayoutGroup : Component, ILayout
{
    private bool queued;
    private bool placing;
    private Borders padding;
    private Vector2 spacing;

    [Authored] public LayoutKind Kind { get; set; }

    [Authored] public Borders Padding
    {
        get => padding;
        set
        {
            padding = value;
            Invalidate();
        }
    }

    [Authored] public Vector2 Spacing
    {
        get => spacing;
        set
        {
            spacing = value;
            Invalidate();
        }
    }

    /// <summary>Where the children stand in room that is left over.</summary>
    [Authored] public Anchor Align { get; set; } = Anchor.UpperLeft;

    /// <summary>The size of every child of a grid.</summary>
    [Authored] public Vector2 Cell { get; set; } = new(100);

    /// <summary>Columns of a grid; 0 takes as many as fit.</summary>
    [Authored] public int Columns { get; set; }

    /// <summary>Makes the children of a column as wide as it is, those of a row as high.</summary>
    [Authored] public bool Stretch { get; set; }

    /// <summary>Gives children with a text or picture the size that it asks for along the group.</summary>
    [Authored] public bool Natural { get; set; }
    [Authored] public bool FitWidth { get; set; }
    [Authored] public bool FitHeight { get; set; }

    /// <summary>The size that holds all children and the padding.</summary>
    public Vector2 PreferredSize
    {
        get
        {
            var items = Items();
            return Content(items) + new Vector2(padding.Width, padding.Height);
        }
    }

    public void Invalidate()
    {
        if (queued || placing || !IsAttached || Object.IsDestroyed) return;
        queued = true;
        Object.Stage.QueueLayout(this);
    }

    public void Rebuild()
    {
        queued = false;
        if (Object.IsDestroyed || !Enabled) return;
        placing = true;
        var items = Items();
        // Inner groups first: their sizes decide this one's.
        foreach (var item in items)
        {
            (item.Get<LayoutGroup>())?.Rebuild();
            Size(item);
        }

        var content = Content(items);
        var whole = content + new Vector2(padding.Width, padding.Height);
        if (FitWidth) Rect.Width = whole.X;
        if (FitHeight) Rect.Height = whole.Y;
        Place(items, content);
        placing = false;
        if (FitWidth || FitHeight) Object.Parent?.Get<LayoutGroup>()?.Invalidate();
    }

    protected internal override void Awake() => Invalidate();

    private static Vector2 Extent(SceneObject item) => item.Rect.Size;

    private List<SceneObject> Items() => [.. Object.Children.Where(child => child.Active && child.Get<LayoutIgnore>() is null)];

    private int ColumnsFor(int count)
    {
        if (Columns > 0) return Columns;
        if (FitWidth) return Math.Max(1, count);
        var room = Rect.Width - padding.Width + spacing.X;
        return Math.Max(1, (int)((room + 0.01f) / (Cell.X + spacing.X)));
    }

    private void Size(SceneObject item)
    {
        var size = Extent(item);
        if (Natural && item.Graphic is { } graphic && graphic.PreferredSize is var wish && wish != Vector2.Zero)
            size = Kind == LayoutKind.Vertical ? size with { Y = wish.Y } : size with { X = wish.X };
        if (Stretch && Kind == LayoutKind.Vertical) size.X = Rect.Width - padding.Width;
        if (Stretch && Kind == LayoutKind.Horizontal) size.Y = Rect.Height - padding.Height;
        if (Kind == LayoutKind.Grid) size = Cell;
        item.Rect.Size = size;
    }

    private Vector2 Content(List<SceneObject> items)
    {
        if (items.Count == 0) return Vector2.Zero;
        if (Kind == LayoutKind.Grid)
        {
            var columns = ColumnsFor(items.Count);
            var rows = (items.Count + columns - 1) / columns;
            var across = Math.Min(columns, items.Count);
            return (new Vector2(across, rows) * (Cell + spacing)) - spacing;
        }

        var total = Vector2.Zero;
        foreach (var item in items)
        {
            var size = Extent(item);
            total = Kind == LayoutKind.Vertical
                ? new Vector2(Math.Max(total.X, size.X), total.Y + size.Y + spacing.Y)
                : new Vector2(total.X + size.X + spacing.X, Math.Max(total.Y, size.Y));
        }

        return Kind == LayoutKind.Vertical ? total with { Y = total.Y - spacing.Y } : total with { X = total.X - spacing.X };
    }

    private void Place(List<SceneObject> items, Vector2 content)
    {
        var room = Rect.Size - new Vector2(padding.Width, padding.Height);
        var across = (int)Align % 3 / 2f;
        var down = (int)Align / 3 / 2f;
        // From the upper left corner, y down.
        var start = new Vector2(padding.Left, padding.Top) + ((room - content) * new Vector2(across, down));
        var columns = Kind == LayoutKind.Grid ? ColumnsFor(items.Count) : 1;
        var at = start;
        for (var i = 0; i < items.Count; i++)
        {
            var size = Extent(items[i]);
            switch (Kind)
            {
                case LayoutKind.Vertical:
                    at.X = padding.Left + ((room.X - size.X) * across);
                    Put(items[i], at, size);
                    at.Y += size.Y + spacing.Y;
                    break;
                case LayoutKind.Horizontal:
                    at.Y = padding.Top + ((room.Y - size.Y) * down);
                    Put(items[i], at, size);
                    at.X += size.X + spacing.X;
                    break;
                default:
                    Put(items[i], start + (new Vector2(i % columns, i / columns) * (Cell + spacing)), size);
                    break;
            }
        }
    }

    /// <param name="item">The child to place.</param>
    /// <param name="corner">Its upper left corner as seen from the group's, y down.</param>
    /// <param name="size">Its size.</param>
    private void Put(SceneObject item, Vector2 corner, Vector2 size)
    {
        var pivot = item.Rect.Pivot;
        var fromLeft = corner.X + (size.X * pivot.X);
        var fromTop = corner.Y + (size.Y * (1 - pivot.Y));
        item.Rect.LocalPosition = new Vector2(Rect.LocalMin.X + fromLeft, Rect.LocalMax.Y - fromTop);
    }
}
