/*
 * Shows a found clue with its picture and texts, then lets it shrink towards `target` when the
 * panel closes. Show stores the case, the clue and the target before base.Show, because
 * UpdatePanel, UpdateText and QuitAnimation read them from the fields. OnHide reports back through
 * the command's animationCallBack.
 */
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>Shows a clue that was just found. It leaves for the place where the player finds it again.</summary>
public sealed class CluePanel : PopupPanel
{
    private const float MAX_SIZE = 790;
    private const float POS_Y = 95.5f;
    private const float END_SCALE = 0.12f;
    private const float QuitTime = 0.3f;

    private LevelConfigAssetData? lvConfig;
    private PckItemCommand? command;
    private RectTransform? target;
    private PictureFrame? picture;

    [Authored] public ButtonPro closeBtn { get; set; } = null!;

    /// <summary>Holds the clue.</summary>
    [Authored] public Image bgImg { get; set; } = null!;

    /// <summary>The tape across the clue, which stays behind when it leaves.</summary>
    [Authored] public Image maskImg { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;
    [Authored] public TextBlend guideText { get; set; } = null!;

    public override void OnStart() => closeBtn.AddListener(Close);

    /// <param name="config">The case.</param>
    /// <param name="clue">What was found.</param>
    /// <param name="home">Where it flies in the end.</param>
    [Shown]
    public void Show(LevelConfigAssetData config, PckItemCommand clue, RectTransform? home = null)
    {
        // A flight still running from the last closing would go on moving the new clue, and its
        // end would close the panel.
        TweenTarget!.Object.KillTweens();
        lvConfig = config;
        command = clue;
        target = home;
        base.Show();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        // QuitAnimation switches the tape off for the flight, so each showing has to bring it
        // back.
        maskImg.Enabled = true;
        if (lvConfig is null || command?.tag is not { } tag) return;
        picture ??= new PictureFrame(bgImg.Object, MAX_SIZE);
        picture.Show(PictureAddress.Item(lvConfig.key, tag));
    }

    public override void UpdateText()
    {
        guideText.text = I18n.GetText("Case_button_continue");
        if (command?.tag is not { } tag) return;
        titleText.text = ClueTexts.ClueName(tag);
        detailText.text = ClueTexts.ClueDetail(tag);
    }

    public override void EnterAnimation()
    {
        // The last flight left the clue at its target, so it is put back before it pops in.
        TweenTarget!.AnchoredPosition = new Vector2(0, POS_Y);
        PopIn();
    }

    public override void QuitAnimation(bool destroy, bool force)
    {
        TweenTarget!.Object.KillTweens();
        // Without a target, or when it no longer exists, there is nowhere to fly and the base
        // class closes the panel.
        if (force || target.Gone())
        {
            base.QuitAnimation(destroy, force);
            return;
        }

        maskImg.Enabled = false;
        TweenTarget.TweenWorld(target.WorldPosition, QuitTime).SetEase(Ease.Flash);
        // Both tweens last equally long, so the panel closes just as the clue arrives. At 0.12, a
        // picture 790 wide ends about 95 wide.
        _Tweener = TweenTarget.TweenScale(END_SCALE, QuitTime).SetEase(Ease.Flash).OnComplete(() => base.QuitAnimation(destroy, force));
    }

    public override void OnHide()
    {
        var seen = command?.animationCallBack;
        // Cleared before the call, so the callback runs once for each clue, and a new clue shown
        // from within it isn't wiped out afterwards.
        command = null;
        seen?.Invoke();
    }
}
