/*
 * Presents one reward and, when it is collected, asks the panel manager for the next in the queue.
 * Show stores the data, UpdateText words the message, and UpdatePanel picks a layout through
 * ShowReward: a counted amount, a picture, or several gizmos in groups. Collect is the way out for
 * both the button and Escape, so the giver's callback and the queue are served either way.
 */
namespace BrassKey.Game.Store.Rewards;

/// <summary>Shows what the player was given, one reward after the other. The wallet has it already.</summary>
public sealed class RewardPanel : RewardPopup
{
    /// <summary>
    /// The second line is set smaller than the first.
    /// </summary>
    private const string NOADS_GUIDE_FORMAT = "{0}\n<size=40>{1}</size>";
    private const float BG_OFF = 120;
    private const float CountTime = 0.7f;
    private const float LargestScale = 1.6f;

    private RewardPopData rewardPopData;

    /// <summary>Holds the pictures that aren't shown.</summary>
    [Authored] public RectTransform tempTran { get; set; } = null!;
    [Authored] public Image logoImg { get; set; } = null!;

    /// <summary>No adverts, and the five sets of furniture.</summary>
    [Authored] public Sprite[] logoSprites { get; set; } = [];

    /// <summary>For one thing.</summary>
    [Authored] public RectTransform normalCon { get; set; } = null!;
    [Authored] public StoreGizmos gizmos { get; set; } = null!;

    /// <summary>For several in rows.</summary>
    [Authored] public RectTransform multiCon { get; set; } = null!;

    /// <summary>For three: one above two.</summary>
    [Authored] public RectTransform verCon { get; set; } = null!;
    [Authored] public RectTransform group1 { get; set; } = null!;
    [Authored] public RectTransform group2 { get; set; } = null!;
    [Authored] public StoreGizmos[] mul_gizmos { get; set; } = [];
    [Authored] public ButtonPro okBtn { get; set; } = null!;
    [Authored] public TextBlend okText { get; set; } = null!;

    public override void OnStart() => okBtn.AddListener(Collect);

    [Shown]
    public void Show(RewardPopData reward)
    {
        // Stored before base.Show, because UpdateText and UpdatePanel both read it.
        rewardPopData = reward;
        base.Show();
        AudioManager.PlayCollectCoin();
    }

    /// <summary>
    /// Collects instead of merely closing; otherwise the callback would be skipped and the next
    /// reward would not be fetched.
    /// </summary>
    public override bool Escape()
    {
        Collect();
        return true;
    }

    public override void UpdateText()
    {
        okText.text = I18n.GetText("Hotel_btn_iknow");
        // A level's mixed rewards have no message, and UpdatePanel hides the text and its plate
        // for them.
        if (rewardPopData.type == IncentiveType.none) return;
        if (Message() is { } message) guideText.text = message;
        FitMessage(BG_OFF);
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        // Clears the layout of the reward before; ShowReward then switches on the holder it needs.
        normalCon.Object.Active = multiCon.Object.Active = verCon.Object.Active = false;
        guideText.Object.Active = guideBgRect.Object.Active = rewardPopData.type != IncentiveType.none;
        ShowReward();
        TurnLight();
    }

    /// <summary>Closes, tells whoever gave the reward, and goes on to the next one.</summary>
    private void Collect()
    {
        // Taken out first, so that what Close sets off can't put another reward's callback in its
        // place. The coins start before Close, from where the logo stands, and the callback runs
        // before the queue moves on, so a reward that it adds can take its turn.
        var callBack = rewardPopData.callBack;
        if (rewardPopData.type == IncentiveType.coin) LetCoinsFly(gizmos.logo.Rect);
        Close();
        callBack?.Invoke();
        UIPanelManager._Instance.DequeueRewardPop();
    }

    /// <summary>
    /// Null means that there is no wording for the type, and UpdateText then leaves guideText as it
    /// is.
    /// </summary>
    private string? Message() => rewardPopData.type switch
    {
        IncentiveType.diamond => I18n.GetFormattedText("Shop_diamondplus", rewardPopData.para),
        IncentiveType.tips => I18n.GetFormattedText("Main_text_hint", rewardPopData.para),
        IncentiveType.ap => I18n.GetFormattedText("Main_text_stamina", rewardPopData.para),
        IncentiveType.coin => I18n.GetFormattedText("Main_text_coin", Amount(rewardPopData.para)),
        IncentiveType.furniture => I18n.GetText(HotelCommon.GetFurnitureSuitKey(rewardPopData.goods)),
        IncentiveType.noads => string.Format(
            CultureInfo.InvariantCulture, NOADS_GUIDE_FORMAT, I18n.GetText("Shop_text_noMoreAD"), I18n.GetText("Shop_text_noAD2")),
        IncentiveType.gift => I18n.GetFormattedText(
            "Shop_text_freshman", Common.GIFT_DIAMOND, Common.GIFT_TIPS, new BigNum(Common.GIFT_COINS), Common.GIFT_AP),
        _ => null,
    };

    private void ShowReward()
    {
        switch (rewardPopData.type)
        {
            case IncentiveType.none:
                // A missing levelReward counts as an empty list, which sends all gizmos to
                // tempTran.
                ShowMany([.. (rewardPopData.levelReward ?? []).Select(reward => (reward.Key.Kind(), reward.Value))]);
                break;
            case IncentiveType.gift:
                // Four things, so ShowMany puts them in multiCon and not in the layout for three.
                ShowMany(
                [
                    (IncentiveType.diamond, Common.GIFT_DIAMOND), (IncentiveType.tips, Common.GIFT_TIPS),
                    (IncentiveType.coin, Common.GIFT_COINS), (IncentiveType.ap, Common.GIFT_AP),
                ]);
                break;
            case IncentiveType.furniture:
                // Sprite 0 is for no adverts, so fur_xy takes sprite 1 and the goods that follow
                // it by one take sprite 2. The furniture goods must keep consecutive values in the
                // order of the sprites.
                ShowPicture(logoSprites[rewardPopData.goods - GoodsEnum.fur_xy + 1]);
                break;
            case IncentiveType.noads:
                ShowPicture(logoSprites[0]);
                break;
            case IncentiveType.diamond or IncentiveType.tips or IncentiveType.ap or IncentiveType.coin:
                ShowAmount();
                break;
        }
    }

    private void ShowAmount()
    {
        ShowSingle(withPicture: false);
        gizmos.Init(rewardPopData.type, rewardPopData.para, false, GoodsEnum.none);
        // Runs after Init, which sets up the kind and the amount; the number then counts up to
        // that same amount.
        gizmos.CountUp(rewardPopData.para, CountTime);
    }

    private void ShowPicture(Sprite picture)
    {
        ShowSingle(withPicture: true);
        logoImg.Sprite = picture;
        // The image takes the size of its new picture, so one of another shape isn't stretched
        // into the old frame.
        logoImg.SetNativeSize();
    }

    private void ShowSingle(bool withPicture)
    {
        normalCon.Object.Active = true;
        gizmos.Object.Active = !withPicture;
        logoImg.Object.Active = withPicture;
    }

    /// <summary>
    /// Spreads the gizmos over the holders and then fits the scale, which needs the sizes after the
    /// move. For multiCon, a width of 900 against a preferred 1200 gives 0.75, while a preferred
    /// 450 would give 2 and is held at 1.6.
    /// </summary>
    private void ShowMany((IncentiveType Kind, int Amount)[] rewards)
    {
        var three = rewards.Length == 3;
        multiCon.Object.Active = !three;
        verCon.Object.Active = three;
        for (var i = 0; i < mul_gizmos.Length; i++)
        {
            // With three rewards, the first goes to group1, the next two go to group2 and the
            // remaining gizmos go to tempTran. With any other count, those in use share multiCon.
            var holder = i >= rewards.Length ? tempTran : !three ? multiCon : i == 0 ? group1 : group2;
            mul_gizmos[i].Object.SetParent(holder.Object, keepPlace: false);
            // Done in loop order, so the gizmos line up in the order of the rewards, whichever
            // holder they were in before.
            mul_gizmos[i].Object.ToFront();
            if (i >= rewards.Length) continue;
            var (kind, amount) = rewards[i];
            mul_gizmos[i].Init(kind, kind == IncentiveType.coin ? new BigNum(amount) : amount, false, GoodsEnum.none);
        }

        // A long row makes itself smaller, and two things alone stand larger. An outfit must not stand on what lies below it.
        multiCon.Scale = new Vector2(Math.Min(LargestScale, multiCon.Width / multiCon.Object.Need<LayoutGroup>().PreferredSize.X));
        // The upper group can shrink but not grow: a height of 200 against a preferred 250 gives
        // 0.8, and against 150 it stays at 1.
        if (three) group1.Scale = new Vector2(Math.Min(1, group1.Height / group1.Object.Need<LayoutGroup>().PreferredSize.Y));
    }

    /// <summary>
    /// Coins may arrive as a BigNum, as from MultiRewardPanel, or as a plain int. Null or any other
    /// type reads as zero.
    /// </summary>
    private static BigNum Amount(object? para) => para switch
    {
        BigNum coins => coins,
        int number => new BigNum(number),
        _ => BigNum.Zero,
    };
}
