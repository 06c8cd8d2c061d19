/*
 * Turns the marked persons into a verdict. Two buttons lead to the same accusation: okBtn goes
 * there directly, okApBtn takes the stamina price first, and ABTestManager.LooksCost decides which
 * of them is shown. Both pass IsChoiceMade before Accuse, which relies on a command and a full
 * choice. A wrong choice opens the losing panel and leaves solved unset; a right one sets it,
 * which blocks further accusations, and then plays the ending.
 */
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Deduction;

/// <content>The accusation. In one variant of the game it costs stamina.</content>
public sealed partial class InterrogatePanel
{
    private static readonly VideoOffer Offer = VideoOffer.For(GoodsEnum.tip_1, "通关界面_指认");

    [Authored] public ButtonPro okBtn { get; set; } = null!;
    [Authored] public Image okImg { get; set; } = null!;
    [Authored] public TextBlend okText { get; set; } = null!;

    /// <summary>The accusation that costs stamina.</summary>
    [Authored] public ButtonPro okApBtn { get; set; } = null!;
    [Authored] public Image okApImg { get; set; } = null!;
    [Authored] public TextBlend okApText { get; set; } = null!;
    [Authored] public TextBlend costText { get; set; } = null!;

    /// <summary>For a complete choice, and for one that isn't.</summary>
    [Authored] public Sprite[] okSprites { get; set; } = [];
    [Authored] public ButtonPro apBtn { get; set; } = null!;
    [Authored] public TextBlend apText { get; set; } = null!;
    [Authored] public SceneObject apTimmerObj { get; set; } = null!;
    [Authored] public TextBlend apTimmerText { get; set; } = null!;

    /// <summary>A film for a hint, when the case is solved.</summary>
    [Authored] public ADButton ADButton { get; set; } = null!;

    private static void OpenStaminaStore() => Panels.ShowStorePanel(StoreType.Ap, intern: true, banner: true);

    /// <summary>
    /// The reward is a callback handed to Offer, so nothing is credited until Offer runs it. The
    /// tip is booked first, then its pop-up is queued and the reports are sent.
    /// </summary>
    private static void WatchForHint() => Offer.Watch(() =>
    {
        PropertyManager.UserAddTips(1, true);
        Panels.EnqueueRewardPop(IncentiveType.tips, GoodsEnum.tip_1);
        SDKManager.OnEvent_Adjust(ServiceSettings.Current.Token("case_identity_hint"));
        StoreManager.ProfitDataEventAdd(1, LevelRewardType.hint, Offer.AdID, null, Cases.CurLvKeyMurder);
    });

    [Hears(InterrogatePanelMessage.RefreshProperty)]
    private void ShowStaminaCount() => apText.text = PropertyManager.UserGetAP().ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// One of the two accusing buttons is active at a time. Without a price the method ends early,
    /// so the clock runs only where stamina is shown; OnHide stops it.
    /// </summary>
    private void ShowStamina()
    {
        okBtn.Object.Active = !ABTestManager.LooksCost;
        okApBtn.Object.Active = apBtn.Object.Active = ABTestManager.LooksCost;
        if (!ABTestManager.LooksCost) return;
        ShowStaminaCount();
        costText.text = string.Format(CultureInfo.InvariantCulture, Common.AP_FORMAT, Common.AP_ACTION_COST);
        staminaClock.Run();
    }

    /// <summary>
    /// Asking has a side effect: an incomplete choice shows a tip, while a missing command or a
    /// solved case is refused silently. Comparing for equality is enough, because Choose keeps the
    /// list from outgrowing the target.
    /// </summary>
    private bool IsChoiceMade()
    {
        // Solved, the case can't be solved or lost again while its end is played.
        if (solved || command is null) return false;
        if (chosen.Count == command.asset.targetKey.Count) return true;
        Panels.ShowTips(I18n.GetText("Case_text_chooseSuspect"), TipsMode.decode);
        return false;
    }

    private void Judge()
    {
        if (IsChoiceMade()) Accuse();
    }

    private void JudgeForStamina()
    {
        // The choice is checked before the wallet, so an incomplete one neither costs anything nor
        // opens the store.
        if (!IsChoiceMade()) return;
        if (PropertyManager.UserGetAP() < Common.AP_ACTION_COST)
        {
            OpenStaminaStore();
            return;
        }

        // Paid before the verdict is known, so a wrong accusation costs as much as a right one. A
        // player with exactly the price can still pay.
        PropertyManager.UserReduceAP(Common.AP_ACTION_COST, true);
        Accuse();
    }

    private void Accuse()
    {
        var (asset, config) = (command!.asset, command.lvConfig);
        // The order of the taps doesn't matter: with targets A and B, a choice of B, A passes, and
        // A, C fails at C. One direction is enough because the counts were compared before and a
        // figure stands in the list only once.
        if (!chosen.TrueForAll(person => asset.targetKey.Contains(person.Data.key)))
        {
            Panels.ShowPanel(UICommon.LOSE_PANEL, LoseType.Interrogate, config.key);
            return;
        }

        // Set before the ending starts, since Choose, IsChoiceMade and Escape all go by it.
        solved = true;
        if (listData is not null)
        {
            // A case replayed after it was completed isn't completed a second time, but the next
            // one is still told to wait for its unlocking.
            if (!listData.completed) Cases.LevelCompleted(listData, true);
            Cases.NextLevelWaitUnlock(listData);
        }

        AudioManager.PlayOnce(DecodeResources.GetAudioClip("sfx_casesucceed"), AudioType.decode);
        foreach (var person in chosen) person.ShowEffect(false);
        PlayEnding();
        EventManager.identity_sucess(config.key);
    }
}
