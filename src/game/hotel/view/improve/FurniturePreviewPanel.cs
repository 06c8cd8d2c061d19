namespace BrassKey.Game.Hotel.View.Improve;

/// <summary>Offers looks of furniture for diamonds, one or several together. Nothing in the game opens it yet.</summary>
public sealed class FurniturePreviewPanel : PopupPanel
{
    private readonly List<FurniturePreOption> optionList = [];
    private IReadOnlyList<string> tarFurnitureIDs = [];
    private ObjPool<FurniturePreOption>? optionPool;

    [Authored] public SceneObject optionTemplate { get; set; } = null!;

    /// <summary>Holds what isn't needed.</summary>
    [Authored] public SceneObject tempTran { get; set; } = null!;
    [Authored] public LayoutGroup multiOptionContent { get; set; } = null!;
    [Authored] public Label multiDiamondText { get; set; } = null!;
    [Authored] public TextBlend multiBackText { get; set; } = null!;
    [Authored] public ButtonPro multiOkBtn { get; set; } = null!;
    [Authored] public ButtonPro multiBackBtn { get; set; } = null!;

    public override void OnStart()
    {
        multiOkBtn.AddListener(OkBtnClick);
        multiBackBtn.AddListener(Close);
    }

    /// <param name="looks">Their ids.</param>
    [Shown]
    public void Show(IReadOnlyList<string> looks)
    {
        tarFurnitureIDs = looks;
        base.Show();
    }

    public override void UpdateText() => multiBackText.text = I18n.GetText("Hotel_button_backto");

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        foreach (var option in optionList)
        {
            option.Object.SetParent(tempTran, keepPlace: false);
            optionPool!.PushOne(option);
        }

        optionList.Clear();
        optionPool ??= new ObjPool<FurniturePreOption>(optionTemplate);
        var missing = HotelTrade.MissingLooks(tarFurnitureIDs);
        foreach (var look in missing)
        {
            var option = optionPool.PopOne();
            option.Object.SetParent(multiOptionContent.Object, keepPlace: false);
            option.Show(look.ID);
            optionList.Add(option);
        }

        multiDiamondText.Text = $"<sprite=0>{missing.Length * Common.DIAMOND_PER_FURNITURE}";
        multiOptionContent.Rebuild();
    }

    private void OkBtnClick()
    {
        if (HotelTrade.BuyLooks(tarFurnitureIDs))
        {
            Close();
            return;
        }

        UIPanelManager._Instance.ShowTips(I18n.GetText("Shop_text_noDiamond"));
        AudioManager.Vibrate();
        AudioManager.PlayOnce(AudioCommon.sfx_noCoin);
    }
}
