/*
 * Runs a chapter's comic from its showing to what follows it. Show keeps the chapter's key and
 * UpdatePanel starts the loading; from then on the comic and its captions report by messages,
 * which the methods marked with Hears pass on or carry out. The skip button, Escape, a missing
 * comic and the Finish message all end in HidePanel, which decides whether the chapters are
 * checked at once or the hotel's unlock screen comes first.
 */
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Dialogs;
using BrassKey.Game.Case.Scripts.Talk;

namespace BrassKey.Game.Case.Scripts.Comics;

/// <summary>The screen on which the comic of a chapter plays. What the player has seen then opens the chapter.</summary>
public sealed partial class ComicPanel : UIPanelBase
{
    private const float QuitDuration = 0.35f;

    [Authored] private RectTransform topCon { get; set; } = null!;
    [Authored] private ButtonPro skipBtn { get; set; } = null!;
    [Authored] private TextBlend skipText { get; set; } = null!;
    [Authored] private Template dialogCtrlTemplate { get; set; } = null!;

    private DialogCtrl? DialogCtrl;
    /// <summary>
    /// Null until TakeComic has received the comic, and again after Unload, so whatever uses it
    /// must allow for that.
    /// </summary>
    private ComicCtrl? ComicCtrl;

    /// <summary>The chapter.</summary>
    private string curKey = string.Empty;

    private static UIPanelManager Panels => UIPanelManager._Instance;

    public override void OnStart() => skipBtn.AddListener(CloseBtnClick);

    public override void InitLayout()
    {
        base.InitLayout();
        topCon.AnchoredPosition = new Vector2(0, UICommon.TOP_BUTTON_POS_Y - Panels.GetSafeAreaTop());
    }

    [Shown]
    public void Show(string chapter)
    {
        curKey = chapter;
        base.Show();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        AudioManager.MuteAllSound(false);
        EventManager.ComicEnter(curKey);
        TutorialPanel.GoOn(TutMode.hotel_enter);
        // QuitAnimation may have faded the panel to 0, and it would stay invisible when shown
        // again.
        Object.Alpha = 1;
        LoadComic();
    }

    public override void UpdateText() => skipText.text = I18n.GetText("Hotel_guide_button_skip");

    public override void OnUpdate() => ComicCtrl?.OnUpdate();

    public override bool Escape()
    {
        HidePanel(false);
        return true;
    }

    /// <summary>
    /// A caption knows only this panel's name, so its key comes here first and goes on to the
    /// comic's triggers.
    /// </summary>
    [Hears(ComicPanelMessage.CaptionEnd)]
    private void CaptionEnd(string key) => ComicCtrl?.Invoke((int)DecodeCommand.CaptionEnd, key);

    [Hears(ComicPanelMessage.OpenDialog)]
    private void OpenDialog(DialogAsset talk, CtrlPanelBase scene, TriggerCtrlType kind, Action<string?> ended)
    {
        if (ComicCtrl is null) return;
        // The conversation's control is made at first need and used again until it is gone.
        // InCtrlContent leaves a new one inactive, so it has to be switched on afterwards.
        if (DialogCtrl.Gone()) ComicCtrl.InCtrlContent(DialogCtrl = dialogCtrlTemplate.Create().Need<DialogCtrl>());
        DialogCtrl.Object.Active = true;
        DialogCtrl.Init(talk, scene, kind, ended);
    }

    [Hears(ComicPanelMessage.Finish)]
    private void Finish() => HidePanel(true);


    public override void QuitAnimation(bool destroy, bool force)
    {
        _Tweener?.Kill();
        if (force) OnAnimationCompleted(PanelActionType.quit, destroy);
        else _Tweener = Object.TweenAlpha(0, QuitDuration).SetEase(Ease.Flash).OnComplete(() => OnAnimationCompleted(PanelActionType.quit, destroy));
    }

    public override void OnHide()
    {
        Unload();
        AudioManager.PlayBGM(AudioCommon.Case_master_Case);
    }

    private void CloseBtnClick() => HidePanel(false);

    /// <param name="success">Whether the comic was watched to its end.</param>
    private void HidePanel(bool success)
    {
        // While it fades, the player may tap again, and the comic may come to its end.
        if (isHide) return;
        EventManager.ComicExit(curKey, success);
        Panels.HidePanel(_PanelName);
        var lessons = TutorialManager.TutorialData;
        // Only COMIC_00 with hotel_enter2 still false gets past this, whether it was watched or
        // skipped. The flag is then set and saved, so the next time the same comic leads straight
        // to CheckChapterOpen.
        if (curKey != TutorialManager.COMIC_00 || lessons.hotel_enter2)
        {
            LevelManager.Instance.CheckChapterOpen();
            return;
        }

        lessons.hotel_enter2 = true;
        TutorialManager.SaveData();
        Panels.ShowPanel(UICommon.HOTEL_UNLOCK_PANEL, (Action)OpenHotel);
    }

    private static void OpenHotel()
    {
        LevelManager.Instance.CheckChapterOpen();
        LevelManager.Instance.CheckHotelOpen();
        Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.Ready);
    }
}
