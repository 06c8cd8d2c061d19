using BrassKey.Game.Case.Engine.Dialogs;

namespace BrassKey.Game.Case.Scripts.Talk;

/// <summary>One bubble of a conversation, with its speaker. It is drawn for a speaker at the right and mirrored for one at the left.</summary>
public sealed class Dialog : Component
{
    private const float DIALOG_FRAME_OFF_X = 104;
    private const float DIALOG_FRAME_OFF_Y = 84;
    private const float DIALOG_HEIGHT_OFF = 50;

    /// <summary>What the speaker's window and name take, however little is said.</summary>
    private const float SPEAKER_HEIGHT = 174;

    /// <summary>What a bubble leaves free of the list's width.</summary>
    private const float DIALOG_FRAME_WIDTH_OFF = -400;

    private const string DetectiveName = "Case_text_detective";

    [Authored] private LayoutGroup frameImg { get; set; } = null!;
    [Authored] private TextBlend textTemplate { get; set; } = null!;
    [Authored] private Image headImg { get; set; } = null!;
    [Authored] private TextBlend headText { get; set; } = null!;
    [Authored] private SceneObject nameTag { get; set; } = null!;

    private readonly List<TextBlend> texts = [];
    private TalkTyping? typing;

    public bool IsTyping => typing is { IsOver: false };

    public bool IsRead => typing is not { IsRead: false };

    /// <summary>Makes room for what is said.</summary>
    public void Show(DialogData dialog)
    {
        var upright = new Vector2(dialog.data.side == DialogSide.Left ? -1 : 1, 1);
        ShowSpeaker(dialog, upright);

        var (widest, height) = (0f, 0f);
        foreach (var key in dialog.data.keys)
        {
            if (!TalkLines.IsPicture(key))
            {
                var text = textTemplate.Object.Clone(frameImg.Object).Need<TextBlend>();
                text.Object.Active = true;
                text.Rect.Scale = upright;
                text.text = TalkLines.Text(key, dialog.ctrlType);
                texts.Add(text);
                widest = Math.Max(widest, text.preferredWidth);
            }
            else if (TalkLines.MakePicture(key, frameImg.Object) is { } picture)
            {
                picture.Scale = upright;
                widest = Math.Max(widest, picture.Width);
                height += picture.Height;
            }
        }

        var width = Math.Min(widest + DIALOG_FRAME_OFF_X, dialog.contentWidth + DIALOG_FRAME_WIDTH_OFF);
        foreach (var text in texts)
        {
            text.Rect.Width = width - DIALOG_FRAME_OFF_X;
            text.Rect.Height = text.preferredHeight;
            height += text.Rect.Height;
        }

        frameImg.Rect.Size = new Vector2(width, height + DIALOG_FRAME_OFF_Y);
        Rect.Size = new Vector2(dialog.contentWidth, Math.Max(height + DIALOG_FRAME_OFF_Y, SPEAKER_HEIGHT) + DIALOG_HEIGHT_OFF);
        Rect.Scale = upright;
    }

    /// <summary>Writes the words. Pictures are there at once.</summary>
    /// <param name="completed">Runs once, when all of it stands.</param>
    public void Type(Action completed)
    {
        typing = new TalkTyping(texts, completed);
        typing.Begin();
    }

    /// <inheritdoc cref="TalkTyping.Read"/>
    public void Read() => typing?.Read();

    /// <summary>Shows at once what is still being typed.</summary>
    public void EffectEnd() => typing?.End();

    public float GetHeight() => Rect.Height;

    private void ShowSpeaker(DialogData dialog, Vector2 upright)
    {
        headImg.Sprite = dialog.head;
        headImg.Rect.Scale = upright;
        // Portraits look to the right; who stands there turns to the others.
        headImg.Facing = new Vector2(-upright.X, 1);
        headText.Rect.Scale = upright;
        // Who has neither a name nor a portrait of their own is the detective.
        var name = !string.IsNullOrEmpty(dialog.data.nameKey) ? TalkLines.Text(dialog.data.nameKey, dialog.ctrlType)
            : dialog.data.customHead ? null
            : I18n.GetText(DetectiveName);
        nameTag.Active = name is not null;
        if (name is not null) headText.text = name;
    }
}
