/*
 * Lays out one note from a story node, from the outside in for the width and from the inside out
 * for the height. Show picks the text or the picture by the node's type, measures it, caps the
 * frame's width and then derives the heights of frame and note from what the content needs.
 * PlaceParts mirrors the whole layout for the player's notes. Texts come from TAVGManager, and a
 * tap on a picture is passed on to the story's panel.
 */
namespace BrassKey.Game.Case.Scripts.Stories;

/// <summary>A note in the list: who wrote it, and its text or picture. The player's own stand on the right.</summary>
public sealed class TAVGDialog : MonoBase
{
    private static readonly Vector2 HeadPlace = new(112, -60);
    private static readonly Vector2 FramePlace = new(189, -72);
    private static readonly Vector2 NamePlace = new(200, -30);

    [Authored] private RectTransform content { get; set; } = null!;
    [Authored] private Image headImg { get; set; } = null!;

    /// <summary>The others look out of pipes; the player's own head needs something below it.</summary>
    [Authored] private SceneObject ledge { get; set; } = null!;
    [Authored] private Image frameImg { get; set; } = null!;
    [Authored] private TextBlend headText { get; set; } = null!;
    [Authored] private DialogImage contentImg { get; set; } = null!;

    private TextBlend? contentText;

    /// <summary>Fills the note, and leaves it invisible until it has arrived.</summary>
    public void Show(float contentWidth, TAVGNode data, bool protagonist, Sprite? headSp, string? nameStr)
    {
        Object.Alpha = 0;
        headImg.Sprite = headSp;
        headText.text = nameStr;
        ledge.Active = protagonist;
        frameImg.Color = protagonist ? TAVGReply.normalHlColor : Rgba.White;
        PlaceParts(protagonist);

        var isImage = data.contentsType == TAVGCommon.CONTENTS_IMAGE;
        var isText = data.contentsType == TAVGCommon.CONTENTS_TEXT;
        // The text is taken once and kept, so a note that is filled again reuses it.
        contentText ??= SpawnText(1);
        contentText.Object.Active = isText;
        contentImg.Object.Active = isImage;
        contentText.text = isText ? I18n.GetText(data.contents, TAVGCommon.LANGUAGE_TAVG) : null;
        if (isImage) ShowImage(TAVGManager.I.GetSprite(data.contents), contentWidth / 2);

        // ShowImage has to run before this, as it sets the width that is read here. A node of
        // neither kind wishes for 0 and gets a bare frame of 104 by 84.
        var wish = isText ? contentText.preferredWidth : isImage ? contentImg.Rect.Width : 0;
        // With a contentWidth of 1200 the cap is 800: a text of 300 gets a frame of 404, one of
        // 900 gets 800 and wraps at 696.
        var width = Math.Min(wish + TAVGCommon.DIALOG_FRAME_OFF_X, contentWidth + TAVGCommon.DIALOG_FRAME_WIDTH_OFF);
        var height = isImage ? contentImg.Rect.Height : 0;
        if (isText)
        {
            contentText.Rect.Width = width - TAVGCommon.DIALOG_FRAME_OFF_X;
            height = contentText.Rect.Height = contentText.preferredHeight;
        }

        height += TAVGCommon.DIALOG_FRAME_OFF_Y;
        content.Width = width;
        frameImg.Rect.Size = new Vector2(width, height);
        // The frame hangs 72 below the note's top, so a frame 184 high makes a note of 256.
        Rect.Size = new Vector2(contentWidth, height - FramePlace.Y);
    }

    public float GetHeight() => Rect.Height;

    private void PlaceParts(bool protagonist)
    {
        var side = protagonist ? 1 : 0;
        Place(headImg.Rect, HeadPlace);
        Place(frameImg.Rect, FramePlace);
        Place(content, FramePlace);
        Place(headText.Rect, NamePlace);
        content.Pivot = new Vector2(side, 1);
        headText.Rect.Pivot = new Vector2(side, 0.5f);
        headText.Alignment = protagonist ? Anchor.MiddleRight : Anchor.MiddleLeft;
        // The frame is turned round by a negative scale, while content changes sides by its pivot.
        frameImg.Rect.Scale = new Vector2(protagonist ? -1 : 1, 1);

        void Place(RectTransform part, Vector2 place)
        {
            part.AnchorMin = part.AnchorMax = new Vector2(side, 1);
            part.AnchoredPosition = protagonist ? place with { X = -place.X } : place;
        }
    }

    /// <summary>
    /// Shrinks a picture in proportion but does not enlarge it: 800 by 400 with a widest of 600
    /// becomes 600 by 300. Without a picture the size is zero.
    /// </summary>
    private void ShowImage(Sprite? picture, float widest)
    {
        contentImg.Sprite = picture;
        var size = picture?.Size ?? Vector2.Zero;
        contentImg.Rect.Size = size.X > widest ? size * (widest / size.X) : size;
        contentImg.onClick = OnImageClick;
    }

    private void OnImageClick()
    {
        if (contentImg.Sprite is not { } picture) return;
        var place = contentImg.Rect;
        // The middle is taken from the corners, so it holds for either pivot.
        UIPanelManager._Instance.Notification(
            UICommon.TAVG_PANEL, TAVGPanelMessage.ShowImage, picture, place.ToWorld((place.LocalMin + place.LocalMax) / 2), place.Size);
    }

    private TextBlend SpawnText(float scale)
    {
        var text = TAVGManager.I.PopText();
        text.Object.SetParent(content.Object, keepPlace: false);
        text.Rect.Scale = new Vector2(scale);
        return text;
    }
}
