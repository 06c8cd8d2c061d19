/*
 * Loads the case's map at each Show and sets out one option for each room, the player's own room
 * made from a separate template. Show mutes the sound and empties the map; BuildMap fills it once
 * the asset has arrived, and OnHide brings the sound back. A tap on a room tells the decode panel
 * to enter it and closes the map. Options are kept under `tempTran` between uses, so ClearMap has
 * to run before the rooms are set out again.
 */
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Case;

/// <summary>The map of a case with several rooms. The scene keeps quiet meanwhile.</summary>
public sealed class SubLevelPanel : ClosablePanel
{
    private const string MapAddress = "{0}/SubLevelAsset.asset";

    private PooledList<SubLevelOption> options = null!;

    /// <summary>The room in which the player is.</summary>
    private SubLevelOption selectOption = null!;
    /// <summary>
    /// BuildMap reads this only when the map arrives, so the room it marks is that of the latest
    /// Show.
    /// </summary>
    private DecodeLevelCommand curLevelCommand = null!;

    [Authored] public TextBlend tipText { get; set; } = null!;
    [Authored] public RectTransform topConRect { get; set; } = null!;
    [Authored] public RectTransform bgRect { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;

    /// <summary>Holds the rooms that aren't on this map.</summary>
    [Authored] public SceneObject tempTran { get; set; } = null!;
    [Authored] public RectTransform viewContent { get; set; } = null!;
    [Authored] public SceneObject subLvOptionTemplate { get; set; } = null!;
    [Authored] public SceneObject subLvOptionSelectTemplate { get; set; } = null!;

    /// <summary>
    /// Makes the list and the marked option that ClearMap uses, so it has to run before Show.
    /// </summary>
    public override void Initialized()
    {
        options = new(subLvOptionTemplate, tempTran);
        selectOption = subLvOptionSelectTemplate.Clone(tempTran).Need<SubLevelOption>();
    }

    public override void OnStart() => closeBtn.AddListener(Close);

    public override void InitLayout()
    {
        base.InitLayout();
        var panels = UIPanelManager._Instance;
        var top = panels.GetSafeAreaTop();
        topConRect.AnchoredPosition = new Vector2(0, UICommon.TOP_BUTTON_POS_Y - top);
        viewContent.OffsetMax = viewContent.OffsetMax with { Y = -UICommon.BOTTOM_POS_Y_2 - top };
        var canvas = panels.RealCanvasSize;
        // Enlarges the background evenly until it covers the canvas, by width if that exceeds the
        // stage, else by height and never below 1. A canvas as wide as the stage but 1.2 times as
        // high gives 1.2.
        bgRect.Scale = new Vector2(canvas.X > Stage.Width ? canvas.X / Stage.Width : Math.Max(1, canvas.Y / Stage.Height));
    }

    [Shown]
    public void Show(DecodeLevelCommand command)
    {
        base.Show();
        AudioManager.MuteAllSound(true);
        tipText.text = PropertyManager.UserGetTips().ToString(CultureInfo.InvariantCulture);
        // Done before loading, so that no rooms of an earlier case stand there meanwhile, or when
        // there is no key to load by.
        ClearMap();
        curLevelCommand = command;
        if (curLevelCommand.curLvConfigAsset is not { key.Length: > 0 } config) return;
        AsyncAssetUtils.LoadAssetAsync<Template>(
            ResourcesType.decode, string.Format(CultureInfo.InvariantCulture, MapAddress, config.key), map => BuildMap(map?.Create(tempTran).Get<SubLevelAsset>()));
    }

    public override void OnHide() => AudioManager.MuteAllSound(false);

    private void ClearMap()
    {
        // This option isn't part of `options`, so clearing the list wouldn't take it off the map.
        selectOption.Object.SetParent(tempTran, keepPlace: false);
        options.Clear();
    }

    private void BuildMap(SubLevelAsset? map)
    {
        if (map is null) return;
        // Two answers may come when the map was closed and opened quickly.
        ClearMap();
        foreach (var point in map.subLvDatas)
        {
            // Throws when levelID isn't a whole number. The text key below uses levelID as
            // written, leading zeros included.
            var index = int.Parse(point.levelID, CultureInfo.InvariantCulture);
            var option = index == curLevelCommand.subLevelIndex ? selectOption : options.Add(viewContent.Object);
            option.Init(CaseTexts.Of($"Sub_level_title_{point.levelID}"), point.stamp);
            option.Object.Name = string.Create(CultureInfo.InvariantCulture, $"room{index}");
            option.Object.SetParent(viewContent.Object, keepPlace: false);
            option.Object.Active = true;
            option.Rect.AnchoredPosition = point.position;
            // Assigned rather than added, so a reused option forgets its former room. `index`
            // belongs to this pass of the loop, so each option keeps its own number.
            option.ClickCall = () =>
            {
                UIPanelManager._Instance.Notification(UICommon.DECODE_PANEL, DecodePanelMessage.EnterSubLevel, index);
                Close();
            };
        }

        // The instance only carried the rooms' data, which the options have taken over by now.
        map.Object.Destroy();
    }
}
