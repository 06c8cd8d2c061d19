namespace BrassKey.Game.Case.Scripts.Comics;

/// <summary>A caption or speech bubble in a comic. It types itself as soon as it shows, and is as large as its text.</summary>
public sealed class ComicDialogCtrl : MonoCtrlBase
{
    // What the frame leaves free around the text, both sides together.
    private const float frameOFF_W = 60;
    private const float frameOFF_H = 60;

    /// <summary>The comic's triggers hear of it when all is typed; without one they hear nothing.</summary>
    [Authored] public string? dialogKey { get; set; }
    [Authored] public string textKey { get; set; } = null!;

    /// <summary>The frame is drawn for a speaker at the right; for one at the left it is mirrored.</summary>
    [Authored] public Direction dir { get; set; } = Direction.None;
    [Authored] public CaptionAxis fixedAxis { get; set; }
    [Authored] public bool showEffect { get; set; } = true;
    [Authored] private RectTransform? bgFrame { get; set; } = null;
    [Authored] private TextBlend tipText { get; set; } = null!;

    private bool isTyping;

    public void Init(string id)
    {
        Object.Active = true;
        // A text that nobody has written shows its id, so that its author finds it.
        tipText.text = I18n.GetTextOrNull(id, LevelListResources.Texts) ?? id;
        if (bgFrame is not null && dir is Direction.Left or Direction.Right)
            bgFrame.Scale = bgFrame.Scale with { X = dir == Direction.Left ? -1 : 1 };
        var room = Rect.Size - new Vector2(frameOFF_W, frameOFF_H);
        tipText.Rect.Size = room;
        tipText.Rect.Size = fixedAxis == CaptionAxis.Vertical ? room with { X = tipText.preferredWidth } : room with { Y = tipText.preferredHeight };
        if (showEffect)
        {
            isTyping = true;
            tipText.PlayEffect(EffectEndCall);
        }

        Rect.Size = tipText.Rect.Size + new Vector2(frameOFF_W, frameOFF_H);
    }

    /// <summary>Lets all of the text stand at once, if it doesn't yet.</summary>
    public void FinishTyping()
    {
        if (isTyping) tipText.EffectEnd();
    }

    protected override void Start() => Init(textKey);

    private void EffectEndCall()
    {
        isTyping = false;
        if (!string.IsNullOrEmpty(dialogKey)) UIPanelManager._Instance.Notification(UICommon.COMIC_PANEL, ComicPanelMessage.CaptionEnd, dialogKey);
    }
}
