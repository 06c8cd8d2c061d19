/*
 * Drives one chapter's file in the list, locked or open. Init sets the data and puts title, lock
 * and ribbons in their starting state; the cards then come in through SetOption, and
 * RepairContentHeight sizes the file by their rows. The field isLock decides where the title
 * stands, what a tap does and whether the story button may show, and PlayOpen clears it at the end
 * of its animation. The moves of the title are collected in one list, so that StopMoves can end
 * them before others begin or positions are set directly.
 */
namespace BrassKey.Game.Case.Screens.List;

/// <summary>The file of a chapter. While it is tied up nothing can be taken out; open, it holds the cards of its cases.</summary>
public sealed class LevelChapter : MonoBase
{
    private const float CONTENT_HEIGHT_MIN = 285;
    private const float THIE_HEIGHT_MIN = 680;
    private const float OPTION_HEIGHT = 548;
    private const float TOP_ROTATE = 3;
    private const float ROTATE_DUR = 0.1f;
    private const float TITLE_Y_LOCK = -172;
    private const float TITLE_ORI_Y = -60;
    private const float TITLE_Y_SPREAD = 102;
    private const float logoDownY = 110;
    private const float logoUpY = 273;
    private const float COMIC_ORI_Y = -168;
    private const float COMIC_Y_SPREAD = -5;
    private const float COM_MARK_ORI_Y = -156;
    private const float COM_MARK_TAR_Y = 62;
    private const float minScale = 0.95f;
    private const float LOCK_UP_ROTATE = -30;
    private const float interval_option = 0.05f;
    private const float titleDuration = 0.2f;
    private const float UntieDuration = 0.4f;
    private const string TitleKey = "Chapter_title_{0}";

    private static readonly Vector2 COM_MARK_ORI = new(337, COM_MARK_ORI_Y);
    private static readonly Vector2 Pos_ori_TieLeft = new(-313, 96.80006f);
    private static readonly Vector2 Pos_ori_TieRight = new(319.6f, -107.7999f);
    private static readonly Vector2 Pos_tar_TieLeft = new(-412, 220);
    private static readonly Vector2 Pos_tar_TieRight = new(433, -235);

    /// <summary>
    /// Holds only cards added as LevelOption. Anything placed through the other SetOption is a
    /// child of optionContent but isn't counted here.
    /// </summary>
    private readonly List<LevelOption> optionList = [];
    private readonly List<Tween> moves = [];
    private LevelChapterData curData = null!;
    private bool isLock;
    /// <summary>
    /// Set by ClickInvoke, read and cleared by BtnShake; it tells a tap from the end of a scroll.
    /// </summary>
    private bool click;
    private Tween? tweener;
    private Tween? unlockSequence;

    [Authored] public SceneObject topCanvasGroup { get; set; } = null!;

    /// <summary>Mark the edges of the upper part, by which it knows whether it can be seen.</summary>
    [Authored] public RectTransform topTAnchor { get; set; } = null!;
    [Authored] public RectTransform topBAnchor { get; set; } = null!;

    /// <summary>Holds the cards.</summary>
    [Authored] public LayoutGroup optionContent { get; set; } = null!;
    [Authored] public RectTransform titleRect { get; set; } = null!;
    [Authored] public RectTransform comicRect { get; set; } = null!;
    [Authored] public RectTransform markCompleted { get; set; } = null!;

    /// <summary>The shackle of the padlock.</summary>
    [Authored] public RectTransform lockUp { get; set; } = null!;
    [Authored] public Image topBgImg { get; set; } = null!;
    [Authored] public Image topLogoImg { get; set; } = null!;
    [Authored] public Image tieL { get; set; } = null!;
    [Authored] public Image tieR { get; set; } = null!;
    [Authored] public SceneObject lockObj { get; set; } = null!;
    [Authored] public SceneObject lockBgObj { get; set; } = null!;
    [Authored] public SceneObject lockTieObj { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend comicGuideText { get; set; } = null!;
    [Authored] public ButtonPro thisBtn { get; set; } = null!;
    [Authored] public ButtonPro comicBtn { get; set; } = null!;

    /// <summary>Hears of a tap on a chapter that is open to the player.</summary>
    public Action<LevelChapter, LevelChapterData>? ClickCall { get; set; }

    public int levelCount => optionList.Count;

    public void Init(LevelChapterData chapterData, bool @lock)
    {
        click = false;
        optionList.Clear();
        // Lock and data are set first, because ShowLock, OnRefreshText and ResetTitle below read
        // them.
        isLock = @lock;
        curData = chapterData;
        topLogoImg.Sprite = chapterData.logoSprite;
        topLogoImg.SetNativeSize();
        ShowLock();
        topBgImg.Rect.Scale = lockObj.Rect.Scale = new Vector2(isLock ? minScale : 1);
        OnRefreshText();
        ResetTitle(true);
        // The rest matters only to a locked file. PlayOpen leaves the shackle turned and the
        // ribbons moved and transparent, so a file used again must get them back.
        if (!isLock) return;
        lockUp.Rotation = 0;
        tieL.Rect.AnchoredPosition = Pos_ori_TieLeft;
        tieR.Rect.AnchoredPosition = Pos_ori_TieRight;
        tieL.Color = tieR.Color = Rgba.White;
    }

    public void Completed(bool value) => markCompleted.Object.Active = value;

    public void SetOption(LevelOption option)
    {
        optionList.Add(option);
        SetOption(option.Rect);
    }

    /// <summary>
    /// Only places the object, as the last child and at full size; the overload for cards also
    /// remembers it for PlayAnimationSpread.
    /// </summary>
    public void SetOption(RectTransform option)
    {
        option.Object.SetParent(optionContent.Object, keepPlace: false);
        option.Object.ToFront();
        option.Scale = Vector2.One;
    }

    /// <summary>Makes room for the cards.</summary>
    /// <returns>The height of the file.</returns>
    public float RepairContentHeight()
    {
        // Counts the children and not optionList, since objects that aren't in the list take up
        // room too.
        var cards = optionContent.Object.Children.Count;
        if (cards == 0) optionList.Clear();
        // The check keeps a layout without columns from dividing by zero.
        var rows = optionContent.Columns > 0 ? cards / optionContent.Columns : 0;
        var spacing = optionContent.Spacing.Y;
        // Gaps lie only between rows, so one spacing is taken off. Two rows with spacing 20 and
        // padding 30 give 568 * 2 - 20 + 30 = 1146.
        var height = cards == 0 ? 0 : ((spacing + OPTION_HEIGHT) * rows) - spacing + optionContent.Padding.Height;
        optionContent.Rect.Height = height;
        // The smallest file already has room for 285 of content, so only the excess is added: 1146
        // gives 680 + 861 = 1541, and an empty file stays at 680.
        return Rect.Height = THIE_HEIGHT_MIN + Math.Max(0, height - CONTENT_HEIGHT_MIN);
    }

    public void PlayAnimationSpread(float screenH)
    {
        // Jumps to the closed state first, so the spreading starts from the same place even if
        // another move was interrupted.
        ResetTitle(true);
        MoveTitle(logoUpY, TITLE_Y_SPREAD, COMIC_Y_SPREAD, COM_MARK_TAR_Y, Ease.OutQuint);
        // The second value grows by 0.05 with each card, plus a random part of up to 0.05. For
        // index 3 it lies between 0.15 and 0.2, so the cards keep their order without looking
        // regular.
        for (var i = 0; i < optionList.Count; i++)
            optionList[i].Show(screenH, (interval_option * i) + Dice.Current.Range(0, interval_option));
    }

    /// <summary>The ribbons come off and the lock springs open.</summary>
    public void PlayOpen()
    {
        StopMoves();
        // A shake that was stopped halfway may have left the file tilted.
        Rect.Rotation = 0;
        var unlock = Sequence.Create(Object);
        // Four swings of 0.1 seconds take 0.4, just as long as UntieDuration, so the ribbons start
        // to move when the shaking ends.
        unlock.Insert(0, Shake(4));
        unlock.Insert(UntieDuration, tieL.Rect.TweenPosition(Pos_tar_TieLeft, UntieDuration).SetEase(Ease.Flash));
        unlock.Insert(UntieDuration, tieR.Rect.TweenPosition(Pos_tar_TieRight, UntieDuration).SetEase(Ease.Flash));
        unlock.Insert(UntieDuration, tieL.TweenAlpha(0, UntieDuration).SetEase(Ease.Flash));
        unlock.Insert(UntieDuration, tieR.TweenAlpha(0, UntieDuration).SetEase(Ease.Flash));
        unlock.Insert(UntieDuration, lockUp.TweenRotation(LOCK_UP_ROTATE, UntieDuration).SetEase(Ease.Flash));
        // At 0.8 seconds, when ribbons and shackle have finished. Until then isLock stays set and
        // taps are answered as on a locked file.
        unlock.InsertCall(2 * UntieDuration, () =>
        {
            isLock = false;
            ShowLock();
            topBgImg.Rect.Scale = Vector2.One;
            // The title leaves its locked place only now: the logo goes from 273 down to 110, the
            // title from -172 up to -60.
            MoveTitle(logoDownY, TITLE_ORI_Y, COMIC_ORI_Y, COM_MARK_ORI_Y, Ease.Flash);
        });
        unlockSequence = unlock;
    }

    /// <summary>Puts the title where it stands while the cards are put away.</summary>
    /// <param name="hard">At once.</param>
    public void ResetTitle(bool hard)
    {
        // Moves still running would pull the parts away from the places set here.
        StopMoves();
        var title = isLock ? TITLE_Y_LOCK : TITLE_ORI_Y;
        if (!hard)
        {
            MoveTitle(logoDownY, title, COMIC_ORI_Y, COM_MARK_ORI_Y, Ease.OutQuint);
            return;
        }

        markCompleted.AnchoredPosition = COM_MARK_ORI;
        titleRect.AnchoredPosition = new Vector2(0, title);
        comicRect.AnchoredPosition = new Vector2(0, COMIC_ORI_Y);
        topLogoImg.Rect.AnchoredPosition = new Vector2(0, isLock ? logoUpY : logoDownY);
    }

    public RectTransform GetTopRect() => topCanvasGroup.Rect;

    public RectTransform GetOptionContent() => optionContent.Rect;

    /// <summary>
    /// Only the opacity changes while the upper part is out of sight; the object stays active, and
    /// so do its anchors, which are needed to notice its return.
    /// </summary>
    public override void OnUpdate() => topCanvasGroup.Alpha = UIPanelManager._Instance.Visible(topTAnchor, topBAnchor) ? 1 : 0;

    public override void OnRefreshText()
    {
        // The chapter's key completes the text key: 3 gives Chapter_title_3.
        titleText.text = I18n.GetText(string.Format(CultureInfo.InvariantCulture, TitleKey, curData.key), LevelListResources.Texts);
        comicGuideText.text = I18n.GetText("Case_text_story");
    }

    protected override void Start()
    {
        thisBtn.AddListener(ClickInvoke);
        thisBtn.pointUpCompleted = BtnShake;
        comicBtn.AddListener(ComicBtnClick);
    }

    private void ClickInvoke()
    {
        // Noted for a locked file too, because BtnShake needs it to answer the tap with a shake
        // and a tip.
        click = true;
        if (!isLock) ClickCall?.Invoke(this, curData);
    }

    /// <summary>Runs after every release, also of a finger that scrolled; only a tap counts.</summary>
    private void BtnShake()
    {
        if (click && isLock)
        {
            // Quick taps would otherwise start a new shake from a tilted position and leave the
            // file askew.
            tweener?.Kill();
            Rect.Rotation = 0;
            tweener = Shake(2);
            UIPanelManager._Instance.ShowTips(I18n.GetText("Case_text_notnow"));
        }

        click = false;
    }

    private void ComicBtnClick()
    {
        // Asked before ComicShowed marks the story as seen, or it would never count as new. The
        // file must also hold no cards yet.
        var isNew = levelCount == 0 && !LevelManager.Instance.ComicIsShowed(curData.key);
        LevelManager.Instance.ComicShowed(curData.key, save: true);
        UIPanelManager._Instance.ShowPanel(UICommon.COMIC_PANEL, curData.key);
        // Behind a story that the player reads for the first time lie its cases.
        if (isNew) ClickCall?.Invoke(this, curData);
    }

    /// <summary>
    /// Every second swing leads back, so the count has to be even for the file to end straight: 2
    /// swings go to 3 degrees and back in 0.2 seconds.
    /// </summary>
    private Tween Shake(int swings) => Rect.TweenRotation(TOP_ROTATE, ROTATE_DUR).SetEase(Ease.Flash).SetLoops(swings, LoopType.Yoyo);

    private void ShowLock()
    {
        lockObj.Active = lockBgObj.Active = lockTieObj.Active = isLock;
        // The story button needs both an open file and an unlocked story, so it has to be worked
        // out again whenever isLock changes.
        comicBtn.Object.Active = !isLock && LevelManager.Instance.ComicIsUnlock(curData.key);
    }

    /// <summary>
    /// Starts four moves side by side and only adds them to the list; ending earlier ones is left
    /// to the caller.
    /// </summary>
    private void MoveTitle(float logo, float title, float comic, float mark, Ease ease) => moves.AddRange(
    [
        topLogoImg.Rect.TweenY(logo, titleDuration).SetEase(ease),
        titleRect.TweenY(title, titleDuration).SetEase(ease),
        comicRect.TweenY(comic, titleDuration).SetEase(ease),
        markCompleted.TweenY(mark, titleDuration).SetEase(ease),
    ]);

    /// <summary>
    /// Ends the shake and the unlocking as well as the title's moves, since they work on the same
    /// parts.
    /// </summary>
    private void StopMoves()
    {
        tweener?.Kill();
        unlockSequence?.Kill();
        foreach (var move in moves) move.Kill();
        moves.Clear();
    }
}
