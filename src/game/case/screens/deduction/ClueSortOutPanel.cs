/*
 * Asks the questions of a case one at a time; clueStep in the save record decides which.
 * NextQuestion clears the table, shows a card and adds a slot for each expected clue and a tile
 * for each clue that is still free. Laying and removing clues keeps resultTags up to date, and
 * Judge compares it with the expected keys. The verdict goes to the result panel, which advances
 * the record and sends NextQuestion back. Slots and tiles are reused, so they are emptied before
 * they are put away.
 */
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>The sorting table: the player answers one question after the other by laying clues beside it.</summary>
public sealed partial class ClueSortOutPanel : UIPanelBase
{
    private const float MIN_GRID_HEIGHT = 294;
    private const float OK_HEIGHT = 213;
    private const float OK_BANNER_OFF = 40;

    private readonly CluePictures pictures = new();
    /// <summary>
    /// The tiles of the current question, including one that is being carried. A tile leaves the
    /// list when its clue goes into a slot.
    /// </summary>
    private readonly List<ClueSortGridOption> tiles = [];

    /// <summary>The clues in the slots, in the order in which they were laid there.</summary>
    private readonly List<string> resultTags = [];

    private PooledList<ClueSortOption> slots = null!;
    private ObjPool<ClueSortGridOption> tilePool = null!;
    private LevelConfigAssetData curConfig = null!;
    private DecodeLevelSaveData curLevelSaveData = null!;
    private InterrogateAsset? curAsset;
    private QAAssetData? qaData;

    /// <summary>How many questions were shown since the table was set.</summary>
    private int qaIndex;

    [Authored] public RectTransform topConRect { get; set; } = null!;
    [Authored] public ButtonPro pauseBtn { get; set; } = null!;
    [Authored] public ButtonPro okBtn { get; set; } = null!;
    [Authored] public Image okImg { get; set; } = null!;
    [Authored] public TextBlend okText { get; set; } = null!;

    /// <summary>For an answer that is complete, and for one that isn't.</summary>
    [Authored] public Sprite[] okSprites { get; set; } = [];

    /// <summary>Holds what isn't needed at the moment.</summary>
    [Authored] public SceneObject tempTran { get; set; } = null!;

    /// <summary>Keeps the place of a clue that is being carried.</summary>
    [Authored] public SceneObject gapMark { get; set; } = null!;
    [Authored] public SceneObject slotTemplate { get; set; } = null!;
    [Authored] public SceneObject tileTemplate { get; set; } = null!;
    [Authored] public LayoutGroup grid { get; set; } = null!;

    /// <summary>Two cards, one for this question and one for the next.</summary>
    [Authored] public ClueQADetail[] qaDetails { get; set; } = [];
    [Authored] public ClueDetail clueDetail { get; set; } = null!;

    private static TutorialData Lessons => TutorialManager.TutorialData;

    /// <summary>
    /// Compares numbers only, so a full answer may still be wrong; Judge looks at the keys.
    /// </summary>
    private bool IsFull => qaData is not null && resultTags.Count == qaData.AKeys.Count;

    public override void Initialized()
    {
        slots = new(slotTemplate, tempTran);
        tilePool = new(tileTemplate);
    }

    public override void OnStart()
    {
        okBtn.AddListener(Judge);
        pauseBtn.AddListener(Pause);
    }

    public override void InitLayout()
    {
        base.InitLayout();
        var panels = UIPanelManager._Instance;
        topConRect.AnchoredPosition = new Vector2(0, UICommon.TOP_BUTTON_POS_Y - panels.GetSafeAreaTop());
        var banner = SDKManager.GetBannerHeight() + panels.GetSafeAreaBottom();
        // Without a banner or safe area the button stands at 213. Otherwise it keeps 40 above them
        // but never sinks below 213: 150 would give 190 and stays at 213, while 200 gives 240.
        var height = banner <= 0 ? OK_HEIGHT : Math.Max(OK_HEIGHT, banner + OK_BANNER_OFF);
        okBtn.Rect.AnchoredPosition = new Vector2(0, height + (okBtn.Rect.Height / 2));
    }

    [Shown]
    public void Show(LevelConfigAssetData config, DecodeLevelSaveData progress, InterrogateAsset? asset)
    {
        (curConfig, curLevelSaveData, curAsset) = (config, progress, asset);
        base.Show();
    }

    public override void UpdateText() => okText.text = I18n.GetText("Case_button_verify");

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        // Starting from 0 makes the first card stand there at once instead of sliding in.
        qaIndex = 0;
        UIPanelManager._Instance.Notification(UICommon.DECODE_PANEL, DecodePanelMessage.HideHud, false);
        UIPanelManager._Instance.Notification(UICommon.DECODE_PANEL, DecodePanelMessage.MuteSounds, true);
        if (curAsset is null) return;
        // Tiles and slots let go of their pictures before the store of pictures is cleared.
        ClearTable();
        pictures.Clear();
        NextQuestion();
    }

    public override bool Escape()
    {
        // An open description is closed first; the game pauses only when there is none.
        if (clueDetail.Object.Active) clueDetail.Hide();
        else Pause();
        return true;
    }

    private static void Pause() => UIPanelManager._Instance.ShowPanel(UICommon.DECODE_PAUSE_PANEL);

    [Hears(ClueSortOutPanelMessage.NextQuestion)]
    private void NextQuestion()
    {
        ClearTable();
        // Outside steps 20 to 29, or past the last question, the table stays empty. Step 22 asks
        // the question with index 2.
        if (DeductionSteps.Question(curLevelSaveData.clueStep) is not { } question || curAsset!.QADatas.ElementAtOrDefault(question) is not { } data) return;
        qaData = data;
        var card = ShowCard(question);
        foreach (var _ in data.AKeys) AddSlot(card.optionCon.Object);

        // What answered an earlier question is off the table.
        var used = curAsset.QADatas.Take(question).SelectMany(earlier => earlier.AKeys).ToHashSet();
        // At question 2 the keys of questions 0 and 1 are left out, while clues that only a later
        // question needs are laid out already.
        foreach (var key in curLevelSaveData.ClueItemList.Where(key => !used.Contains(key))) AddTile(key);
        RepairGrid();
        Teacher.Ask(TutMode.clueSortDetil, grid.Rect, isDue: () => tiles.Count > 0);
    }

    /// <summary>Slides the next question in, and the one before out.</summary>
    private ClueQADetail ShowCard(int question)
    {
        // The two cards take turns, so one can slide out while the other slides in. Showings are
        // counted, not questions, so a question that is asked again changes cards too.
        var (card, other) = qaIndex % 2 == 0 ? (qaDetails[0], qaDetails[1]) : (qaDetails[1], qaDetails[0]);
        card.InitDisplay(question, qaData!);
        if (qaIndex++ == 0)
        {
            card.Reset(true);
            other.Reset(false);
        }
        else
        {
            other.Play(false, Rect.Width);
            card.Play(true, Rect.Width);
        }

        return card;
    }

    private void ClearTable()
    {
        foreach (var tile in tiles) Park(tile);
        tiles.Clear();
        // Each slot is emptied before it is put away. One that still held a clue would refuse
        // Init(null) when it is used again.
        foreach (var slot in slots) slot.Revert(tempTran);
        slots.Clear();
        resultTags.Clear();
        clueDetail.Hide();
        // A carried tile is still in the list and was parked above, so only the carrying itself
        // has to be forgotten.
        dragged = null;
        gapMark.SetParent(tempTran, keepPlace: false);
    }

    private void AddSlot(SceneObject holder)
    {
        var slot = slots.Add(holder);
        slot.CloseCall = ReturnToGrid;
        slot.Init(null);
        slot.Object.Name = string.Create(CultureInfo.InvariantCulture, $"slot{slots.Count}");
    }

    private ClueSortGridOption AddTile(string key)
    {
        var tile = tilePool.PopOne();
        tile.Object.SetParent(grid.Object, keepPlace: false);
        tile.Object.ToFront();
        tile.Rect.Scale = Vector2.One;
        tile.Object.Tag = DecodeCommon.PCK_ITEM_TAG;
        tile.Object.Name = key;
        // Key and list entry are set before the picture is asked for, because the callback checks
        // both.
        tile.Await(key);
        tiles.Add(tile);
        pictures.Get(curConfig.key, key, picture =>
        {
            // The table may have been set anew before the picture was there.
            if (tile.Key == key && tiles.Contains(tile)) tile.Init(picture, ShowDetail);
        });
        return tile;
    }

    /// <summary>Puts a tile away; its clue stays where it is.</summary>
    private void Park(ClueSortGridOption tile)
    {
        // Without its key and picture the tile is passed over by a late picture callback and can't
        // be read or lifted.
        tile.Await(string.Empty);
        tile.Object.SetParent(tempTran, keepPlace: false);
        tilePool.PushOne(tile);
    }

    /// <summary>
    /// Called by a slot's close button, when the slot has already forgotten its clue. The picture
    /// isn't moved here: a new tile asks for it by key and fits it in.
    /// </summary>
    private void ReturnToGrid(PckItem? item)
    {
        if (item is null) return;
        // A lesson would go on pointing at a button that doesn't answer any more.
        UIPanelManager._Instance.HidePanel(UICommon.TUTORIAL_PANEL);
        AddTile(item.Value!);
        resultTags.Remove(item.Value!);
        // Comes after both lists have changed, since it reads IsFull for the button and the grid's
        // content for the height.
        RepairGrid();
    }

    private void RepairGrid()
    {
        okImg.Sprite = okSprites[IsFull ? 0 : 1];
        // The content decides the height, but 294 is the least: 200 becomes 294, and 400 stays
        // 400.
        grid.Rect.Height = Math.Max(grid.PreferredSize.Y, MIN_GRID_HEIGHT);
        grid.Rebuild();
    }

    private void Judge()
    {
        if (!IsFull)
        {
            foreach (var slot in slots.Where(slot => slot.IsEmpty)) slot.Nudge();
            return;
        }

        TutorialPanel.Did(TutMode.clueSortConfirm);
        // The number is known to match, so with distinct keys it is enough that each one is
        // expected. The order doesn't count: for A and B, laying B and then A is right, B and C is
        // wrong.
        var isRight = resultTags.TrueForAll(qaData!.AKeys.Contains);
        // Indexes begin at 0, so of three questions index 2 is the last. Without a current
        // question the comparison with null is false.
        var isLast = DeductionSteps.Question(curLevelSaveData.clueStep) >= curAsset!.QADatas.Count - 1;
        UIPanelManager._Instance.ShowPanel(UICommon.CLUE_RESULT_PANEL, new ClueResultData
        {
            type = !isRight ? ClueResult.wrong : isLast ? ClueResult.rightAndLast : ClueResult.right,
            qaData = qaData,
            decodeLvData = curLevelSaveData,
            curConfig = curConfig,
            interrogateCommand = isRight && isLast
                ? new() { asset = curAsset, lvConfig = curConfig, clues = curLevelSaveData.ClueItemList, suspects = curLevelSaveData.SusprectItemList }
                : null,
        });
    }
}
