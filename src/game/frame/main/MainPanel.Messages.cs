namespace BrassKey.Game.Frame.Main;

/// <content>What others tell and ask the main screen.</content>
public sealed partial class MainPanel
{
    public override void Invoke(int id, params object?[] objs)
    {
        base.Invoke(id, objs);
        switch ((MainPanelMessage)id)
        {
            case MainPanelMessage.ClearDemands:
                DemandOptionView.Init(objs);
                DemandOptionView.OnStart();
                break;
            case MainPanelMessage.AddDemand:
                DemandOptionView.Invoke(1, objs);
                break;
            case MainPanelMessage.RemoveDemand:
                DemandOptionView.Invoke(2, objs);
                break;
            case MainPanelMessage.RefreshDemand:
                DemandOptionView.Invoke(3, objs);
                break;
            case MainPanelMessage.ChangeHotelMode:
                HideBtnsWithPanel(PanelOf((HotelMode)objs[0]!));
                break;
            case MainPanelMessage.RefreshProperty:
                RefreshProperty();
                break;
            case MainPanelMessage.RefreshStar:
                RefreshStar();
                break;
            case MainPanelMessage.RefreshHotelLock:
                RefreshHotelLock();
                break;
            case MainPanelMessage.RefreshCaseLock:
                RefreshCaseLock();
                break;
            case MainPanelMessage.RefreshTask:
                RefreshTask((TaskStatus)objs[0]!);
                break;
            case MainPanelMessage.RefreshMurderCases:
                RefreshMurderCases();
                break;
            case MainPanelMessage.StoreOpened:
                ChangeStoreType();
                break;
            case MainPanelMessage.HideStoreMark:
                storeRedMark.Active = false;
                break;
            case MainPanelMessage.HideQuestionButton:
                questionBtn.Object.Active = false;
                break;
            case MainPanelMessage.RefreshSkinStoreBtn:
                RefreshSkinStoreBtn();
                break;
            case MainPanelMessage.RefreshSkinStoreMark:
                RefreshSkinStoreMark();
                break;
            case MainPanelMessage.CloseStarDetail:
                StarDetail.Show(true);
                break;
            case MainPanelMessage.StartEvents:
                EventDetail.OnStart();
                break;
            case MainPanelMessage.PointAtEvent when objs.Length > 0 && (bool)objs[0]!:
                EventDetail.GuideHide();
                break;
            case MainPanelMessage.PointAtEvent:
                EventDetail.GuideBtnClick();
                break;
            case MainPanelMessage.DeliverToHotel when curSubPanel == MainSubPanel.hotel:
                StoreManager.DealFurnitureSuitReady();
                PropertyManager.DealStar();
                break;
            case MainPanelMessage.Hide:
                HideScreen((bool)objs[0]!);
                break;
            default:
                Guide((MainPanelMessage)id);
                break;
        }
    }

    public override object? InvokeFunc(int id, params object?[] objs) => (MainPanelMessage)id switch
    {
        MainPanelMessage.RefreshAlbumMark => RefreshAlbumMark(),
        MainPanelMessage.HotelTab => hotelBtn.Rect,
        MainPanelMessage.MurderButton => listBtn_murder.Rect,
        MainPanelMessage.ServiceButton => serviceBtn.Rect,
        _ => base.InvokeFunc(id, objs),
    };

    /// <summary>Makes room for a screen that needs all of the canvas, with the screen of the open tab.</summary>
    private void HideScreen(bool hide)
    {
        Object.Active = !hide;
        switch (curSubPanel)
        {
            case MainSubPanel.store:
                Panels.Notification(UICommon.STORE_PANEL, StorePanelMessage.Hide, hide);
                break;
            case MainSubPanel.hotel when hide:
                Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.Hide);
                break;
            case MainSubPanel.hotel:
                Panels.ShowPanel(UICommon.HOTEL_PANEL);
                break;
            case MainSubPanel.decodeLevel:
                Panels.Notification(UICommon.LEVEL_PANEL, LevelPanelMessage.Hide, hide);
                break;
            case MainSubPanel.Illustrated:
                Panels.Notification(UICommon.ILLUSTTRATED_PANEL, IllustratedPanelMessage.Hide, hide);
                break;
        }
    }
}
