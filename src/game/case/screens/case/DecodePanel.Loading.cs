/*
 * Loads all parts of a case side by side and releases them again. ReLoadingLevel reuses a case
 * that is ready; otherwise it opens the record and lets LoadCase ask for the assets, whose answers
 * fill the fields in whatever order they come. CheckCount holds the open requests, and the
 * CheckCompleted that brings it to zero ends the loading screen and leads to ResourcesCompleted.
 * Each raise of the count therefore needs exactly one CheckCompleted, on failure too. Made objects
 * are gathered in loaded, from which Unload destroys them.
 */
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Detective;
using BrassKey.Game.Case.Engine.Hints;
using BrassKey.Game.Case.Engine.Shared;
using BrassKey.Game.Case.Scripts.Comics;

namespace BrassKey.Game.Case.Screens.Case;

/// <content>Gets together what a case needs, and lets go of it.</content>
public sealed partial class DecodePanel
{
    private const string DramaAddress = "{0}/DramaPanel";
    private const string InterrogateAddress = "{0}/InterrogateAsset.asset";
    private const string MultiTargetAddress = "{0}/MultiTargetAsset.asset";
    private const string WinThumbAddress = "{0}/WinThumb";
    private const string TextsAddress = "LvCommon/Language/{0}.bytes";
    private const float LoadingTime = 0.5f;

    /// <summary>All that was made for the open case.</summary>
    private readonly List<SceneObject> loaded = [];
    /// <summary>
    /// Stays null when the case is of another kind or nothing lies at the address; other methods
    /// use that to tell clue cases from the rest.
    /// </summary>
    private InterrogateAsset? curInterrogateAsset;
    private MultiTargetAsset? curMultiTargetAsset;
    private TipAsset? curTipAsset;

    /// <summary>The loads that haven't answered yet.</summary>
    private int CheckCount;
    private bool isLoading;

    /// <summary>The case has no first sub-scene of its own: the player chooses on the map.</summary>
    private bool chooseSubLevel;

    private void ReLoadingLevel()
    {
        AudioManager.MuteAllSound(false);
        Panels.PropertyRefresh();
        canvasGroup.Alpha = 1;
        TipTextCtrl.Object.Active = false;
        // Everything is still loaded, so only the scene starts again.
        if (ready)
        {
            StartScene();
            pause = false;
            RefreshMapBtn();
            return;
        }

        isLoading = true;
        Panels.ShowLoading(LoadingTime, LoadingMode.decode);
        EventManager.PlayCaseGame();
        // Comes before LoadCase and RefreshMapBtn, which read showDrama and showMap from the
        // record.
        OpenRecord();
        SceneStatus = SceneStatus.drama;
        ShowDramaLayer();
        FitTarget();
        LoadCase();
        RefreshMapBtn();
    }

    private void OpenRecord()
    {
        var record = CurLevelSaveData = LevelManager.Instance.GetDecodeLevelSaveData(CaseKey);
        if (curLevelCommand.restart || TeachesAll) record.ClearData();
        // Used up here, so that opening the case again with the same command keeps the progress.
        curLevelCommand.restart = false;
        curLevelCommand.subLevelIndex = record.curSubIndex;
        // With no saved sub-scene and enterSubLevel -1, the player chooses and the index becomes
        // 0; with enterSubLevel 2 the case begins in 2. A saved index of 3 wins over both.
        chooseSubLevel = record.curSubIndex < 0 && Config is { multiple: true, enterSubLevel: < 0 };
        // A record with a saved sub-scene also keeps its own showMap.
        if (record.curSubIndex >= 0) return;
        record.showMap = Config is { showMap: true, multiple: true };
        curLevelCommand.subLevelIndex = Config.multiple ? Math.Max(0, Config.enterSubLevel) : 0;
    }

    private void LoadCase()
    {
        (curInterrogateAsset, curMultiTargetAsset, curTipAsset) = (null, null, null);
        // Counts until everything is asked for.
        CheckCount = 1;
        if (Config.clue) MakeIfThere<InterrogateAsset>(InterrogateAddress, asset => curInterrogateAsset = asset);
        else if (Config.multiTarget) MakeIfThere<MultiTargetAsset>(MultiTargetAddress, asset => curMultiTargetAsset = asset);

        // Pictures for its texts, which find them by their names.
        IfThere<Template>(CaseKey, label => AsyncAssetUtils.LoadAssetsAsync<Template>(ResourcesType.decode, label, _ => CheckCompleted()));
        Make<DecodeCtrl>(DecodeCommon.ADDRESS_LEVEL_CTRLPANEL, scene =>
        {
            DecodeCtrl = scene;
            scene.Object.ToBack();
        });
        hasDrama = false;
        // A drama that the record marks as shown isn't loaded again.
        if (!CurLevelSaveData.showDrama) MakeIfThere<DramaCtrl>(DramaAddress, TakeDrama);
        MakeIfThere<TipAsset>(DecodeCommon.ADDRESS_TIPASSET, asset => curTipAsset = asset);
        Make<TargetCtrl>(DecodeCommon.ADDRESS_PLAYER, figure =>
        {
            TargetCtrl = figure;
            // Raised inside the callback, before Make gives back its own count, so the count can't
            // reach zero between the figure and its outfit.
            CheckCount++;
            SkinStoreResources.LoadDetective(outfit =>
            {
                figure.SetSkeletonData(outfit);
                CheckCompleted();
            });
        });
        IfThere<byte[]>(TextsAddress, address => AsyncAssetUtils.LoadAssetAsync<byte[]>(ResourcesType.decode, address, texts =>
        {
            // Missing texts are passed over, but the request must still be counted as answered.
            if (texts is not null) I18n.Instance.AddExt(DecodeCommon.LANGUAGE_DECODE, texts);
            CheckCompleted();
        }));
        MakeIfThere<PckItem>(WinThumbAddress, picture => curLevelCommand.winThumb = picture);
        CheckCount++;
        DecodeResources.Init(CheckCompleted);
        // Gives back the count that LoadCase held for itself; if all answers have come by now,
        // this call ends the loading.
        CheckCompleted();
    }

    /// <summary>Makes something that the case can do without.</summary>
    private void MakeIfThere<T>(string address, Action<T> made)
        where T : Component => IfThere<Template>(address, _ =>
        {
            // Make must raise the count before the check is given back. From 1, IfThere goes to 2,
            // Make to 3, CheckCompleted back to 2, and the finished object to 1.
            Make(address, made);
            CheckCompleted();
        });

    private void IfThere<T>(string address, Action<string> load)
        where T : class
    {
        CheckCount++;
        var key = Address(address);
        AsyncAssetUtils.LoadResourceLocationsAsync<T>(ResourcesType.decode, key, exists =>
        {
            // When the address exists, load takes over the duty to call CheckCompleted.
            if (exists) load(key);
            else CheckCompleted();
        });
    }

    private void Make<T>(string address, Action<T> made)
        where T : Component
    {
        CheckCount++;
        AsyncAssetUtils.InstantiateAsync(ResourcesType.decode, Address(address), item =>
        {
            if (item is not null)
            {
                // Kept inactive until the case puts it to use.
                item.Active = false;
                item.SetParent(Object, keepPlace: false);
                // Listed before its component is looked up, so Unload also destroys an object that
                // lacks it.
                loaded.Add(item);
                if (item.Get<T>() is { } part) made(part);
                else Log.Error($"\"{Address(address)}\" has no {typeof(T).Name}.");
            }

            CheckCompleted();
        });
    }

    /// <summary>
    /// For a CaseKey "a", "{0}/WinThumb" becomes "a/WinThumb". LoadCase also passes the key itself
    /// through here, which comes out unchanged as long as it has no braces.
    /// </summary>
    private string Address(string address) => string.Format(CultureInfo.InvariantCulture, address, CaseKey);

    private void CheckCompleted()
    {
        if (--CheckCount == 0) Panels.EndLoading(LoadingMode.decode, ResourcesCompleted);
    }

    private void Unload()
    {
        // Lessons asked for through Teach check this flag, so from here on they are no longer due.
        ready = false;
        // Whoever comes back while the case loads anew finds nothing to pause.
        SDKManager.RemoveAppResumeListener(Panels.AppResumeDecode);
        LevelManager.Instance.TimeLimitClear();
        I18n.Instance.RemoveExt(DecodeCommon.LANGUAGE_DECODE);
        AudioManager.ReleaseAllSound();
        AsyncAssetUtils.ReleaseAll(ResourcesType.decode);
        ResourcesUtils.UnloadAll(ResourcesType.decode);
        // Scene and drama clean up while their objects still exist; these are destroyed only
        // afterwards.
        DecodeCtrl?.OnDestrory();
        DramaCtrl?.OnDestrory();
        PckOptionView.OnDestrory();
        loaded.ForEach(item => item.Destroy());
        loaded.Clear();
        (TargetCtrl, DecodeCtrl, DramaCtrl) = (null, null, null);
        SDKManager.ClearIncentiveListener();
    }
}
