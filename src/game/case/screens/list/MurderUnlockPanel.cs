/*
 * Presents one murder case on a coloured card, then shrinks that card into a button of the main
 * panel. Show stores the record and the picture before base.Show, since UpdatePanel and UpdateText
 * read both and leave out what is null. QuitAnimation passes on to the base either at once or when
 * the flight is over.
 */
namespace BrassKey.Game.Case.Screens.List;

/// <summary>Announces a murder case. Then it leaves for the button behind which such cases are kept.</summary>
public sealed class MurderUnlockPanel : PopupPanel
{
    private const float SCALE = 0.1f;
    private const float MAX_HEIGHT = 300;
    private const float VIEW_ORI_Y = 50;
    private const float QuitTime = 0.3f;

    private LevelListData? listData;
    private Sprite? detailSp;

    /// <summary>What darkens the screen, and how much.</summary>
    [Authored] public Fill panelBG { get; set; } = null!;
    [Authored] public Rgba panelCol { get; set; }
    [Authored] public Image detailImg { get; set; } = null!;

    /// <summary>The card behind the texts, in the case's colour.</summary>
    [Authored] public Image viewBg { get; set; } = null!;
    [Authored] public ButtonPro okBtn { get; set; } = null!;
    [Authored] public TextBlend okText { get; set; } = null!;
    [Authored] public Label lvLabelText { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;

    public override void OnStart() => okBtn.AddListener(Close);

    [Shown]
    public void Show(LevelListData murder, Sprite? picture)
    {
        (listData, detailSp) = (murder, picture);
        base.Show();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        // Set on each update because QuitAnimation leaves the backdrop clear.
        panelBG.Color = panelCol;
        if (detailSp is not null)
        {
            detailImg.Sprite = detailSp;
            // Scales by height and keeps the proportions: a picture of 600 by 400 becomes 450 by
            // 300.
            detailImg.Rect.Size = detailSp.Size * (MAX_HEIGHT / detailSp.Size.Y);
        }

        if (listData is null) return;
        lvLabelText.Text = (listData.index_display + 1).ToString("00", CultureInfo.CurrentCulture);
        // The remainder starts the colours over when the index passes the end of the list, so any
        // index from 0 up finds one.
        viewBg.Color = Rgba.Parse(Common.MURDER_COLS[listData.index_display % Common.MURDER_COLS.Count]);
    }

    public override void UpdateText()
    {
        okText.text = I18n.GetText("Hotel_btn_iknow");
        if (listData is null) return;
        titleText.text = I18n.GetTextOrNull($"Level_title_{listData.ID}", LevelListResources.Texts);
        detailText.text = I18n.GetTextOrNull($"Level_detail_{listData.ID}", LevelListResources.Texts);
    }

    public override void EnterAnimation()
    {
        // The last flight left the card at the button, so its place is set again before it pops
        // in.
        TweenTarget!.AnchoredPosition = new Vector2(0, VIEW_ORI_Y);
        PopIn();
    }

    public override void QuitAnimation(bool destroy, bool force)
    {
        _Tweener?.Kill();
        // The main panel is asked for the button at the moment of leaving. Without a usable answer
        // there is nowhere to fly to, and the base closes the panel as usual.
        var button = UIPanelManager._Instance.NotificationFunc(UICommon.MAIN_PANEL, MainPanelMessage.MurderButton) as RectTransform;
        if (force || button.Gone())
        {
            base.QuitAnimation(destroy, force);
            return;
        }

        panelBG.Color = Rgba.Clear;
        TweenTarget!.TweenWorld(button.WorldPosition, QuitTime).SetEase(Ease.Linear);
        // The base may finish only after the flight, otherwise the card would be gone before it
        // reaches the button.
        _Tweener = TweenTarget!.TweenScale(SCALE, QuitTime).SetEase(Ease.Linear).OnComplete(() => base.QuitAnimation(destroy, force));
    }

    /// <summary>Chapters that opened meanwhile had to wait.</summary>
    public override void OnHide() => LevelManager.Instance.CheckChapterOpen();
}
