/*
 * Gives the clue lists their common frame: the layout around safe area and banner, the close
 * button, and the case data that subclasses read. Show has to run before those properties are
 * used, as they are null until then.
 */
using BrassKey.Game.Case.Engine.Record;

namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>A full screen that lists what the player knows of a murder case.</summary>
public abstract class ClueListPanel : ClosablePanel
{
    [Authored] public RectTransform topConRect { get; set; } = null!;
    [Authored] public RectTransform viewport { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public ClueCards cards { get; set; } = null!;

    protected LevelConfigAssetData curData { get; private set; } = null!;

    protected DecodeLevelSaveData curLevelSaveData { get; private set; } = null!;

    protected InterrogateAsset curInterrogateAsset { get; private set; } = null!;

    public override void OnStart() => closeBtn.AddListener(Close);

    public override void InitLayout()
    {
        base.InitLayout();
        var panels = UIPanelManager._Instance;
        topConRect.AnchoredPosition = new Vector2(0, UICommon.TOP_BUTTON_POS_Y - panels.GetSafeAreaTop());
        // A negative Y moves the upper edge down, below the top bar and the safe area.
        viewport.OffsetMax = viewport.OffsetMax with { Y = -UICommon.BOTTOM_POS_Y_2 - panels.GetSafeAreaTop() };
        // A banner of 100 above a safe area of 34 lifts the lower edge by 134.
        viewport.OffsetMin = viewport.OffsetMin with { Y = SDKManager.GetBannerHeight() + panels.GetSafeAreaBottom() };
    }

    [Shown]
    public void Show(LevelConfigAssetData config, DecodeLevelSaveData progress, InterrogateAsset asset)
    {
        (curData, curLevelSaveData, curInterrogateAsset) = (config, progress, asset);
        // Comes after the data is stored, so that whatever showing sets off finds the new case.
        base.Show();
    }
}
