/*
 * Build fills two lists from the configured sections: chapters become headers in the ordinary
 * list, murders become cards in the murder list, and only the spread chapter also gets cards for
 * its cases. The views are borrowed from pools and go back through Clear or PutCardsAway, so Clear
 * has to run before Build. levelOptionPair finds the cards of both lists by case key. Once the
 * views stand, SetScrollViewLayout sizes the current list and scrolls it to the player's place.
 */
namespace BrassKey.Game.Case.Screens.List;

/// <content>How the lists are put together.</content>
public sealed partial class LevelPanel
{
    /// <summary>How askew the cards lie, and how much two neighbours may together.</summary>
    private const float SIMPLE_ROTATE = 3;
    private const float SIMPLE_ROTATE_LIMIT = 4;

    private readonly List<LevelSimpleOption> usedSimpleOptionList = [];
    private readonly List<LevelMultiOption> multiOptionList = [];
    private readonly List<MonoEmpty> usedEmptyList = [];

    /// <summary>
    /// Cards leave first, so that no header goes back to its pool with cards still hanging in it.
    /// The dictionaries are emptied too, or OnUpdate would go on updating views that lie in a pool.
    /// </summary>
    private void Clear()
    {
        PutCardsAway();
        foreach (var chapter in chapterWithKeyPair.Values) Return(chapterPool, chapter);
        foreach (var card in multiOptionList) Return(multiOptionPool, card);
        multiOptionList.Clear();
        levelOptionPair.Clear();
        chapterWithKeyPair.Clear();
        curChapterOption = null;
    }

    private void PutCardsAway()
    {
        foreach (var card in usedSimpleOptionList) Return(simpleOptionPool, card);
        foreach (var cell in usedEmptyList) Return(emptyPool, cell);
        usedSimpleOptionList.Clear();
        usedEmptyList.Clear();
    }

    private void Return<T>(ObjPool<T> pool, T view)
        where T : Component
    {
        view.Object.SetParent(tempTran, keepPlace: false);
        pool.PushOne(view);
    }

    private void Build()
    {
        if (LevelListResources.LevelConfigAsset is not { chapters: { Count: > 0 } sections }) return;
        // Set again only if AddChapter meets the chapter that is saved as spread; otherwise the
        // next tap on any header spreads it.
        lastSpread = null;
        Cases.RepairListData(sections);
        // A game that ended in the midst of an applause still owes what that brings.
        Cases.EndLastApplause();
        Cases.TakeUpFirstComic();
        var (reached, completed) = Cases.GetUnlockAndCompleted(sections);
        foreach (var section in sections)
        {
            // A section that is neither a chapter nor has a murder is passed over.
            if (section.chapter) AddChapter(section, reached.Contains(section.key), completed.Contains(section.key));
            else if (section.murder is { } murder) AddMurder(section, murder);
        }

        SetScrollViewLayout();
        Cases.CheckHotelOpen2();
        if (Cases.DueBox() is { } box) Panels.ShowPanel(UICommon.BOX_REWARD_PANEL, box, (Action)ShowOpenings);
        else ShowOpenings();
    }

    private static void ShowOpenings()
    {
        if (Cases.CurChapterSpread is not { } spread || !Cases.CheckComicShow(spread)) Cases.CheckChapterOpen();
    }

    private void AddChapter(LevelChapterData data, bool reached, bool completed)
    {
        var header = chapterPool.PopOne();
        header.Object.SetParent(allLayout_Normal.Object, keepPlace: false);
        // The newest chapter stands at the top.
        header.Object.ToBack();
        header.Rect.Scale = Vector2.One;
        header.Init(data, !reached || !Cases.ChapterIsOpend(data.key));
        header.Completed(completed);
        header.ClickCall = ChapterClick;
        // Add throws on a key that is already there, so each chapter key may occur only once
        // between two calls of Clear.
        chapterWithKeyPair.Add(data.key, header);
        if (data.key == Cases.CurChapterSpread) SpawnChapterChildOption(header, data);
        else header.RepairContentHeight();
    }

    private void AddMurder(LevelChapterData section, LevelConfigAssetData murder)
    {
        // The pattern turns away both a case without saved data and a locked one, so a locked
        // murder gets no card at all.
        if (Cases.GetLevelData(murder.key) is not { status: not LevelStatus.@lock } data) return;
        var card = multiOptionPool.PopOne();
        card.Init(section.murderMask, murder, data);
        card.Object.SetParent(allLayout_Murder.Object, keepPlace: false);
        card.Object.ToFront();
        multiOptionList.Add(card);
        Register(card, murder.key);
    }

    /// <summary>
    /// Expects that no other chapter's cards are out: Build comes here after Clear, ChapterClick
    /// after HideChapter.
    /// </summary>
    private void SpawnChapterChildOption(LevelChapter header, LevelChapterData data)
    {
        curChapterOption = header;
        lastSpread = data.key;
        var tilt = 0f;
        foreach (var (place, config) in data.datas.Index())
        {
            var card = simpleOptionPool.PopOne();
            // Each case of the chapter needs saved data by now; Init reads it at once and would
            // fail on null.
            card.Init(config, Cases.GetLevelData(config.key)!);
            // Cards lie in pairs. The first of a pair may tilt up to 3 either way, the second only
            // by what is left of 4: after a tilt of -2.5 it gets at most 1.5, after a full 3 still
            // 1.
            var most = place % 2 == 0 ? SIMPLE_ROTATE : SIMPLE_ROTATE_LIMIT - Math.Abs(tilt);
            tilt = Dice.Current.Range(-most, most);
            card.SetRotate(tilt);
            header.SetOption(card);
            usedSimpleOptionList.Add(card);
            Register(card, config.key);
        }

        // Fills up the last pair: five cases get one empty cell, four get none.
        if (data.datas.Count % 2 == 1)
        {
            var cell = emptyPool.PopOne();
            header.SetOption(cell.Rect);
            usedEmptyList.Add(cell);
        }

        header.RepairContentHeight();
        header.PlayAnimationSpread(ScrollRect_Normal.Rect.Height);
    }

    private void Register(LevelOption card, string key)
    {
        card.Rect.Scale = Vector2.One;
        card.ClickCall = OptionClick;
        card.TimmerEndCall = OptionTimmerEnd;
        levelOptionPair[key] = card;
    }

    /// <summary>
    /// Only the simple cards are dropped from levelOptionPair; the murder cards stay in use. Their
    /// keys are copied into an array first, so that nothing is removed while the dictionary is
    /// being read. lastSpread is left to the caller.
    /// </summary>
    private void HideChapter(LevelChapter header)
    {
        PutCardsAway();
        foreach (var key in levelOptionPair.Where(card => card.Value is LevelSimpleOption).Select(card => card.Key).ToArray())
            levelOptionPair.Remove(key);
        header.ResetTitle(false);
        header.RepairContentHeight();
        curChapterOption = null;
    }

    private void SetScrollViewLayout()
    {
        if (curType == CaseKind.Ordinary)
        {
            LevelEnd.Object.SetParent(allLayout_Normal.Object, keepPlace: false);
            // Placed after the headers, and again when the player changes to this list, so it ends
            // up above the newest chapter.
            LevelEnd.Object.ToBack();
            LevelEnd.Init();
        }

        RepairScrollContent();
        Panels.Notification(UICommon.MAIN_PANEL, MainPanelMessage.RefreshMurderCases);
        FocusOption();
    }

    private void RepairScrollContent()
    {
        var (view, layout) = curType == CaseKind.Murder ? (ScrollRect_Murder, allLayout_Murder) : (ScrollRect_Normal, allLayout_Normal);
        // The spread chapter is rebuilt before the list around it, whose preferred height depends
        // on it.
        curChapterOption?.optionContent.Rebuild();
        // Never lower than the view, because FocusOption clamps between half a view and the
        // content's height less half a view, and Math.Clamp throws if those bounds cross.
        layout.Rect.Height = Math.Max(layout.PreferredSize.Y, view.Rect.Height);
        layout.Rebuild();
    }

    /// <summary>Brings the case that the player is at into the middle of the view.</summary>
    private void FocusOption()
    {
        var view = curType == CaseKind.Murder ? ScrollRect_Murder : ScrollRect_Normal;
        view.StopMoving();
        var key = curType == CaseKind.Murder ? Cases.CurLvKeyMurder : Cases.CurLvKey;
        RectTransform? target = null;
        // How far below the target the middle of the view is to lie. With a view of 1000 and a
        // title of 100 it becomes 500 - 208 - 50 = 242, which leaves the title's upper edge 208
        // under the view's top.
        var below = 0f;
        var half = view.Rect.Height / 2;
        if (key is not null && levelOptionPair.TryGetValue(key, out var card))
        {
            card.Select(true);
            target = card.Rect;
        }
        else if (curType == CaseKind.Ordinary && ChapterToGoOn(key) is { } chapter && chapterWithKeyPair.TryGetValue(chapter, out var header))
        {
            target = header.GetTopRect();
            // The player wants to see the cards: their title moves up to the main screen's bar, not under it.
            if (chapter == Cases.CurChapterSpread) below = half - TopMargin - (target.Height / 2);
        }

        if (target is null)
        {
            view.VerticalPosition = 1;
            return;
        }

        var content = view.Content;
        var place = content.ToLocal(target.ToWorld((target.LocalMin + target.LocalMax) / 2)).Y - below;
        // Keeps the view within the content: with a content of 2000 and a view of 800, a place of
        // 1900 becomes 1600 and one of 100 becomes 400.
        content.AnchoredPosition = new Vector2(0, -Math.Clamp(place, half, content.Height - half));
    }

    /// <summary>A chapter's last case leads to the first one of the next, which lies above in a folder still shut.</summary>
    private static string? ChapterToGoOn(string? caseKey) =>
        caseKey is null ? Cases.CurChapter : Cases.GetLevelData(caseKey)?.chapterID ?? Cases.CurChapter;
}
