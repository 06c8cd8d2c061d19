namespace BrassKey.Game.Store.Rewards;

/// <summary>A popup that hands something over: a light turns behind it, and a plate says what it is.</summary>
public abstract class RewardPopup : PopupPanel
{
    private Tween? bgTweener;

    /// <summary>How many rewards of coins are still on their way to the counter.</summary>
    private int flying;

    /// <summary>The light.</summary>
    [Authored] public RectTransform bgRect { get; set; } = null!;

    /// <summary>The plate under the message.</summary>
    [Authored] public RectTransform guideBgRect { get; set; } = null!;
    [Authored] public TextBlend guideText { get; set; } = null!;

    protected void TurnLight() => bgTweener = Halo.Spin(bgRect, bgTweener);

    protected void LetCoinsFly(RectTransform from)
    {
        var panels = UIPanelManager._Instance;
        flying++;
        panels.ShowTipsReward(new TipsRewardData
        {
            mode = TipsRewardMode.coin,
            oriPos = from.WorldPosition,
            SCENE_PANEL = UICommon.HOTEL_PANEL,
            onlyFly = panels.CheckPanelShow(UICommon.MAIN_PANEL),
            callBack = () =>
            {
                if (--flying == 0) panels.HidePanel(UICommon.TIPS_REWARD_PANEL);
            },
        });
        AudioManager.PlayCollectCoin();
    }

    /// <summary>Puts the plate round the message.</summary>
    protected void FitMessage(float margin)
    {
        guideText.SetLayout(horizontal: false);
        var size = new Vector2(Math.Min(guideText.preferredWidth, guideText.Rect.Width), guideText.preferredHeight);
        guideBgRect.Size = size + new Vector2(margin);
        guideBgRect.LocalPosition = guideText.Rect.LocalPosition - new Vector2(0, size.Y / 2);
    }
}
