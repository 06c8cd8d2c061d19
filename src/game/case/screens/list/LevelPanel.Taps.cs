/*
 * Taps on headers fold and spread chapters, while taps on cards branch on the saved status of the
 * case. A waiting case goes through Unlock and then back into OptionClick, which reads the status
 * anew from the same levelData. lastSelectLv ties these steps together: it holds the case being
 * entered and tells a late animation whether the player still wants it.
 */
namespace BrassKey.Game.Case.Screens.List;

/// <content>What the player's taps do.</content>
public sealed partial class LevelPanel
{
    private void ChapterClick(LevelChapter option, LevelChapterData data)
    {
        lastSelectLv = null;
        // Read before HideChapter, and lastSpread outlives that call, so a tap on the spread
        // chapter only folds it.
        var collapse = lastSpread == data.key;
        if (curChapterOption is { } spread) HideChapter(spread);
        if (collapse)
        {
            lastSpread = null;
        }
        else
        {
            Cases.SetChapterSpread(data.key);
            Cases.SetCurChapter(data.key);
            // Without a current case, FocusOption turns to the chapter just set.
            Cases.SetCurLvKey(null);
            Cases.ChapterOpen(data.key, save: false);
            Cases.SaveLevelDatas();
            SpawnChapterChildOption(option, data);
        }

        // Heights must be right before FocusOption reckons with them.
        RepairScrollContent();
        FocusOption();
        if (!collapse) Cases.CheckComicShow(data.key);
    }

    /// <param name="option">The card.</param>
    /// <param name="data">The case.</param>
    /// <param name="levelData">How it stands.</param>
    /// <param name="force">Enters the case though it is being entered already: its stamina has arrived.</param>
    private void OptionClick(LevelOption option, LevelConfigAssetData data, LevelListData levelData, bool force)
    {
        switch (levelData.status)
        {
            case LevelStatus.@lock:
                Panels.ShowTips(I18n.GetText("Case_text_notnow"));
                break;
            case LevelStatus.waitUnlock:
                Unlock(option, data, levelData);
                break;
            case LevelStatus.open:
                TutorialPanel.GoOn(TutMode.hotel_enter);
                if (!force && lastSelectLv == data.key) return;
                lastSelectLv = data.key;
                Cases.DecodeEnter(levelData, data);
                break;
            case LevelStatus.freeze:
                // Thawing comes first, since a status still at freeze would only bring this panel
                // up again.
                Panels.ShowPanel(UICommon.FREEZE_PANEL, levelData, () =>
                {
                    OptionTimmerEnd(option, data, levelData, false);
                    OptionClick(option, data, levelData, false);
                });
                break;
        }
    }

    private void Unlock(LevelOption option, LevelConfigAssetData data, LevelListData levelData)
    {
        var (isShort, paid) = Cases.DecodeUnlock(levelData, data);
        if (isShort) return;
        if (paid == 0)
        {
            Enter();
            return;
        }

        // Marked before the flight, so a second tap on the opened case does nothing; Enter
        // therefore has to pass force.
        lastSelectLv = data.key;
        var energy = CommonResourcesManager.Pop<APEffect>(Common.AP_EFFECT);
        // Whoever leaves the list meanwhile doesn't see it fly over something else.
        energy.Object.SetParent(Object, keepPlace: false);
        energy.Object.ToFront();
        if (Panels.APContainer is { } counter && !counter.Gone()) energy.Rect.WorldPosition = counter.WorldPosition;
        energy.Play(
            () =>
            {
                // Another file, list or case changes the mark. Then the card is looked up by key,
                // as the tapped view may be back in its pool, and a newer mark is left alone.
                var waits = lastSelectLv == data.key;
                if (waits && Object.ActiveInTree && !Panels.IsPopupOpen && !Panels.IsInStory)
                {
                    Enter();
                    return;
                }

                // The player has gone elsewhere meanwhile; the case stays open for later.
                levelOptionPair.GetValueOrDefault(data.key)?.RefreshData(levelData);
                if (waits) lastSelectLv = null;
            },
            option.Rect);

        void Enter()
        {
            option.RefreshData(levelData);
            OptionClick(option, data, levelData, true);
        }
    }

    /// <summary>
    /// Also called from the card's OnUpdate once its time is up, and again on each update until the
    /// status is no longer freeze.
    /// </summary>
    private void OptionTimmerEnd(LevelOption option, LevelConfigAssetData data, LevelListData levelData, bool force)
    {
        Cases.Thaw(levelData);
        option.RefreshData(levelData);
    }
}
