using BrassKey.Engine.Text;

namespace BrassKey.Game.Frame.Texts;

/// <summary>
/// The label of every screen. It shows its text through one of two children, as the language runs; which one is decided
/// each time a text is set.
/// </summary>
[TemplateKey("label", nameof(FontSize))]
public sealed class TextBlend : MonoBase
{
    /// <summary>Seconds between two letters when a text is typed.</summary>
    public const float INTERVAL = 0.08f;

    /// <summary>Room left beside a text that a widget was fitted to.</summary>
    private const float preferredOff = 2;

    private TextPro? textPro;
    private RTLText? rtlTextMesh;
    private ITextData? targetText;
    private string? value;
    private TextLook look = new(new TextStyle { Bold = true, Anchor = Anchor.MiddleCenter, Vertical = VerticalWrap.Overflow }, Rgba.Black, false, false, null);

    /// <summary>Never runs from right to left; for names that keep their own direction.</summary>
    [Authored] public bool RTL_Ignore { get; set; }

    /// <summary>Always runs from right to left. Goes before <see cref="RTL_Ignore"/>.</summary>
    [Authored] public bool RTL_Force { get; set; }

    [Authored] public bool ForceTextAnchor
    {
        get => look.ForceTextAnchor;
        set => Apply(look with { ForceTextAnchor = value });
    }

    [Authored] public Rgba Color
    {
        get => look.Color;
        set => Apply(look with { Color = value });
    }

    [Authored] public bool RaycastTarget
    {
        get => look.RaycastTarget;
        set => Apply(look with { RaycastTarget = value });
    }

    [Authored] public Sprite[]? Icons
    {
        get => look.Icons;
        set => Apply(look with { Icons = value });
    }

    [Authored] public float FontSize
    {
        get => look.Style.Size;
        set => Apply(look.Style with { Size = value, MaxSize = value });
    }

    [Authored] public bool Bold
    {
        get => look.Style.Bold;
        set => Apply(look.Style with { Bold = value });
    }

    [Authored] public float LineSpacing
    {
        get => look.Style.LineSpacing;
        set => Apply(look.Style with { LineSpacing = value });
    }

    [Authored] public bool RichText
    {
        get => look.Style.RichText;
        set => Apply(look.Style with { RichText = value });
    }

    [Authored] public Anchor Alignment
    {
        get => look.Style.Anchor;
        set => Apply(look.Style with { Anchor = value });
    }

    [Authored] public HorizontalWrap HorizontalWrapMode
    {
        get => look.Style.Horizontal;
        set => Apply(look.Style with { Horizontal = value });
    }

    [Authored] public VerticalWrap VerticalWrapMode
    {
        get => look.Style.Vertical;
        set => Apply(look.Style with { Vertical = value });
    }

    /// <summary>Lets the letters shrink, down to <see cref="MinSize"/>, until the text fits.</summary>
    [Authored] public bool BestFit
    {
        get => look.Style.BestFit;
        set => Apply(look.Style with { BestFit = value });
    }

    [Authored] public float MinSize
    {
        get => look.Style.MinSize;
        set => Apply(look.Style with { MinSize = value });
    }

    [Authored] public TextOutline? Outline
    {
        get => look.Style.Outline;
        set => Apply(look.Style with { Outline = value });
    }

    public string? text
    {
        get => value;
        set
        {
            this.value = value;
            var rtl = RTL();
            if ((rtl ? Find(ref textPro) : (Component?)Find(ref rtlTextMesh)) is { } other) other.Object.Active = false;
            targetText = rtl ? Child(ref rtlTextMesh) : Child(ref textPro);
            targetText.SetText(value);
        }
    }

    public float preferredHeight => targetText?.preferredHeight ?? 0;

    public float preferredWidth => targetText?.preferredWidth ?? 0;

    public bool RTL() => RTL_Force || (!RTL_Ignore && UserManager.RTL());

    /// <summary>Types the text and calls back when all of it stands.</summary>
    public void PlayEffect(Action? callback)
    {
        if (string.IsNullOrEmpty(value))
        {
            callback?.Invoke();
            return;
        }

        targetText!.SetText(value);
        targetText.PlayEffect(Wait.Seconds(INTERVAL), callback);
    }

    /// <summary>Shows the whole text at once, for the player who can't wait.</summary>
    public void EffectEnd() => targetText?.EffectEnd();

    /// <summary>Makes the widget as wide and high as its text.</summary>
    public void SetAllLayout()
    {
        SetLayout(horizontal: true);
        SetLayout(horizontal: false);
    }

    public void SetLayout(bool horizontal)
    {
        if (horizontal) Rect.Width = preferredWidth + preferredOff;
        else Rect.Height = preferredHeight + preferredOff;
    }

    /// <summary>Makes the widget as large as its text along one axis, up to a limit, and as it then needs along the other.</summary>
    public void SetLayoutWithFixed(bool horizontal, float maxValue)
    {
        if (horizontal)
        {
            Rect.Width = Math.Min(preferredWidth, maxValue);
            Rect.Height = preferredHeight;
        }
        else
        {
            Rect.Height = Math.Min(preferredHeight, maxValue);
            Rect.Width = preferredWidth;
        }
    }

    private void Apply(TextStyle style) => Apply(look with { Style = style });

    private void Apply(TextLook changed)
    {
        look = changed;
        targetText?.Init(look);
    }

    /// <summary>A copied widget has its children already.</summary>
    private T? Find<T>(ref T? known)
        where T : Component
    {
        // Clocks ask in every frame.
        for (var i = 0; known is null && i < Object.Children.Count; i++) known = Object.Children[i].Get<T>();
        return known;
    }

    private T Child<T>(ref T? known)
        where T : Component, ITextData, new()
    {
        if (Find(ref known) is not { } child)
        {
            var holder = new SceneObject(typeof(T).Name, Object);
            holder.Rect.Stretch();
            known = child = holder.Add<T>();
        }

        child.Init(look);
        child.Object.Active = true;
        return child;
    }
}
