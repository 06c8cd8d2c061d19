/*
 * Lists the looks for one place of a room and lets the player put them in, or unlock them by film
 * or diamonds. Show stores the place, UpdatePanel collects the looks, and Fill makes an option for
 * each from a pool. The options report back through Chosen and Unlocked, which lead to Choose and
 * Unlock; both trade through HotelTrade and fill the list again, so that its marks match the saved
 * room. Closing ends the hotel panel's focus on the place.
 */
namespace BrassKey.Game.Hotel.View.Furnish;

/// <summary>All looks for one place in a room. The room stays in sight above, and shows at once what is chosen.</summary>
public sealed class HotelDisplayPanel : ClosablePanel
{
    private const float T_POSY = 430;

    private PooledList<FurnitureDisplayOption> options = null!;
    /// <summary>
    /// Sorted only in UpdatePanel. Fill reuses this order, so a look that was just unlocked keeps
    /// its position under the player's finger until the next refresh.
    /// </summary>
    private FurnitureDisplayData[] looks = [];
    private RoomSaveData room = null!;
    private FurnitureType fType;
    private int funcIndex;

    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public Label diamondText { get; set; } = null!;
    [Authored] public ButtonPro diamondBtn { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public ScrollView scrollRect { get; set; } = null!;
    [Authored] public LayoutGroup list { get; set; } = null!;
    [Authored] public SceneObject optionTemplate { get; set; } = null!;

    /// <summary>Holds what isn't needed.</summary>
    [Authored] public SceneObject tempTran { get; set; } = null!;

    private static UIPanelManager Panels => UIPanelManager._Instance;

    private static VideoOffer Offer => new("ad_hotel_fur", "解锁家具");

    /// <summary>
    /// The pool must exist before the first Fill, which begins by going through it.
    /// </summary>
    public override void Initialized() => options = new(optionTemplate, tempTran);

    public override void OnStart()
    {
        closeBtn.AddListener(Close);
        diamondBtn.AddListener(() =>
        {
            Close();
            Panels.ShowStorePanel(StoreType.Diamond, intern: true, banner: false);
        });
    }

    [Shown]
    public void Show(int roomID, FurnitureType type, int seat)
    {
        room = HotelManagers.I.HotelDataManager.GetRoomSaveData(roomID);
        (fType, funcIndex) = (type, seat);
        base.Show();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        looks = Looks();
        Fill();
        // Has to follow Fill, because Init decides which options show their unlock buttons. Where
        // none is for sale, no film is announced.
        if (options.Any(option => option.btnConObj.Active)) Offer.Show();
        scrollRect.StopMoving();
        scrollRect.VerticalPosition = 1;
    }

    public override void UpdateText() => titleText.text = TitleOf(fType) is { } title ? I18n.GetText(title) : string.Empty;

    public override void EnterAnimation() => SlideIn(T_POSY);

    /// <summary>The first time the player is led to the bed that she was given.</summary>
    public override void OnAnimationCompleted(PanelActionType panelAction, bool destroy)
    {
        // Only the end of the entry counts: by then the slide is over and the gift's rect is where
        // the tutorial should point. The flag is saved at once, so later openings skip this.
        base.OnAnimationCompleted(panelAction, destroy);
        var lessons = TutorialManager.TutorialData;
        if (panelAction != PanelActionType.enter || lessons.hotel_display2) return;
        lessons.hotel_display2 = true;
        TutorialManager.SaveData();
        if (options.FirstOrDefault(option => option.Look.ID == TutorialManager.TUT_FURNITURE_ID) is { } gift)
            TutorialPanel.GoOn(TutMode.hotel_display, gift.Rect);
    }

    public override void OnUpdate()
    {
        foreach (var option in options) option.OnUpdate();
    }

    public override void OnHide()
    {
        // Each option's film button is told to stop before the focus ends.
        foreach (var option in options) option.OnHide();
        Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.EndFocus);
    }

    private static string? TitleOf(FurnitureType place) => place switch
    {
        FurnitureType.nightstool => "Hotel_deco_text_toilet",
        FurnitureType.washbasin => "Hotel_deco_text_washbasin",
        FurnitureType.bed => "Hotel_deco_text_bed",
        FurnitureType.diningTable => "Hotel_deco_text_table",
        FurnitureType.sofa => "Hotel_deco_text_sofa",
        FurnitureType.wallLamp => "Hotel_deco_text_lamp",
        FurnitureType.painting => "Hotel_deco_text_pic",
        FurnitureType.ceilingLamp => "Hotel_deco_text_pendent",
        FurnitureType.television => "Hotel_deco_text_tv",
        FurnitureType.spaFunction => "Hotel_deco_text_sauna",
        FurnitureType.gymFunction => "Hotel_deco_text_fitness",
        _ => null,
    };

    /// <summary>The player's own come first, or she would have to look for a set that she has just bought.</summary>
    private FurnitureDisplayData[] Looks()
    {
        var (resources, data) = (HotelManagers.I.HotelResources, HotelManagers.I.HotelDataManager);
        // A type without unlock data gives an empty list.
        var all = resources.GetFurnitureUnlockDatasWithType(fType) ?? [];
        // Looks without display data drop out. True sorts before false and equals keep their
        // order: with B and D unlocked, A, B, C, D becomes B, D, A, C.
        return [.. all.Select(look => resources.GetFurnitureDisplayData(look.ID)).OfType<FurnitureDisplayData>().OrderByDescending(look => data.FurnitureIsUnlock(look.ID))];
    }

    private void Fill()
    {
        // Options go back to the pool, so their film buttons are stopped first; afterwards the
        // loop would no longer reach them.
        foreach (var option in options) option.OnHide();
        options.Clear();
        diamondText.Text = PropertyManager.DiamondText();
        // Read afresh on each call, since Choose and Unlock change it just before they fill the
        // list.
        var used = room.GetFurnitureSaveData(fType, funcIndex).ID;
        foreach (var look in looks)
        {
            var option = options.Add(list.Object);
            (option.Chosen, option.Unlocked) = (Choose, Unlock);
            option.Init(look, look.ID == used);
        }

        list.Rebuild();
    }

    private void Choose(FurnitureDisplayOption option)
    {
        // The lesson also goes on where the gift stands in its place already.
        var isUsed = HotelTrade.UseLook(room.ID, fType, funcIndex, option.Look.ID) || room.GetFurnitureSaveData(fType, funcIndex).ID == option.Look.ID;
        // The look was neither put in nor there already, so it stays out. Only one that comes with
        // a set gets a hint; one for sale has its own buttons.
        if (!isUsed)
        {
            if (option.ComesWithSet) Panels.ShowTips(I18n.GetText("Hotel_text_lookinset"));
            return;
        }

        TutorialPanel.GoOn(TutMode.hotel_display);
        Fill();
    }

    private void Unlock(FurnitureDisplayOption option, bool film)
    {
        // Diamonds are taken at once, while the film's way goes on only when the offer calls back.
        // Both end in Take, which differs just in whether the look is free.
        if (film) Offer.Watch(() => Take(true));
        else Take(false);

        void Take(bool isFree)
        {
            if (HotelTrade.BuyLook(room.ID, option.Look.ID, isFree))
            {
                // Whoever buys it here wants it here.
                HotelTrade.UseLook(room.ID, fType, funcIndex, option.Look.ID);
                // By now the look is in use, so the Fill below marks it as such and hides its
                // unlock buttons.
                Panels.ShowNews(I18n.GetFormattedText("Hotel_text_unlock", I18n.GetText(option.Look.nameKey!)));
                Fill();
                return;
            }

            // Only a refused payment in diamonds is explained; after a film there is no price that
            // could be lacking.
            if (!isFree) Refusal.TooFewDiamonds();
        }
    }
}
