/*
 * Closes a lost case for a while and explains the loss according to its LoseType. Show keeps type
 * and key, UpdatePanel freezes the case, and the inherited countdown and film button work on the
 * record that Freeze put into levelData.
 */
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Results;

/// <summary>The case is lost, and closes for a while.</summary>
public sealed class LosePanel : LostCasePanel
{
    private LoseType curLoseType;
    private string curLevelKey = string.Empty;

    [Authored] public Image logoImg { get; set; } = null!;

    /// <summary>For a slip of the hand, and for a wrong word.</summary>
    [Authored] public Sprite[] logoSprites { get; set; } = [];

    protected override VideoOffer Offer { get; } = new("ad_case_skip", "失败界面");

    [Shown]
    public void Show(LoseType type, string key)
    {
        (curLoseType, curLevelKey) = (type, key);
        base.Show();
    }

    public override void UpdatePanel()
    {
        // Must come before the base call, which shows the remaining time from levelData.
        Freeze(curLevelKey);
        base.UpdatePanel();
    }

    public override void UpdateText()
    {
        base.UpdateText();
        switch (curLoseType)
        {
            case LoseType.Operate:
                logoImg.Sprite = logoSprites[0];
                titleText.text = I18n.GetText("Case_text_fail");
                detailText.text = CaseTexts.Of("Level_lose_operate");
                break;
            case LoseType.Interrogate:
                logoImg.Sprite = logoSprites[1];
                titleText.text = I18n.GetText("Case_text_losetitle");
                detailText.text = I18n.GetText("Case_text_lose");
                break;
        }

        // Comes after the switch, when the text to be laid out is in place.
        detailText.SetLayout(horizontal: false);
    }

    protected override void Skip()
    {
        // Sent ahead of base.Skip, which closes this panel and thaws the case. A case that has
        // opened meanwhile, or was lost by a wrong accusation, needs no such message.
        if (levelData is { status: LevelStatus.freeze } && curLoseType == LoseType.Operate)
            UIPanelManager._Instance.Notification(UICommon.DECODE_PANEL, DecodePanelMessage.ResetOperate);
        base.Skip();
    }
}
