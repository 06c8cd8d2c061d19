/*
 * Loads the comic of curKey, the detective's outfit and, if they aren't there yet, the texts, and
 * starts the comic when all have answered. LoadComic sets CheckCount to the answers that are due,
 * each answer goes through CheckCompleted, and the last one leads to ResourcesCompleted. Unload
 * ends a showing: LoadComic calls it before it asks for anything, OnHide when the panel goes, and
 * by raising showing it makes IfStillShown drop the answers still under way.
 */
using BrassKey.Engine.Puppets;
using BrassKey.Game.Case.Engine.Control;

namespace BrassKey.Game.Case.Scripts.Comics;

/// <content>Gets a comic together, and lets go of it.</content>
public sealed partial class ComicPanel
{
    private const string ComicAddress = "Comic_{0}/ComicCtrl";
    private const float LoadingTime = 0.3f;

    /// <summary>How the detective sits.</summary>
    private const string ZHENTAN_SIT_IDLE_NAME = "zhengce_zuo_idle";

    /// <summary>The loads that haven't answered yet.</summary>
    private int CheckCount;
    private bool isLoading;

    /// <summary>Counts the showings, so that what one asked for doesn't arrive in the next.</summary>
    private int showing;

    private void LoadComic()
    {
        Unload();
        isLoading = true;
        Panels.ShowLoading(LoadingTime, LoadingMode.decode);
        // Two answers are due, the comic and the outfit, and a third when the texts must be
        // loaded. Each is counted before its load starts, so one that answers at once can't bring
        // the count to 0 too early.
        CheckCount = 2;
        if (!I18n.Instance.InternalExtends.ContainsKey(LevelListResources.Texts))
        {
            CheckCount++;
            LevelListResources.LoadTexts(IfStillShown(CheckCompleted));
        }

        var address = string.Format(CultureInfo.InvariantCulture, ComicAddress, curKey);
        AsyncAssetUtils.InstantiateAsync(ResourcesType.comic, address, IfStillShown<SceneObject?>(TakeComic));
    }

    private void TakeComic(SceneObject? comic)
    {
        if (comic is not null)
        {
            comic.Active = false;
            comic.SetParent(Object, keepPlace: false);
            comic.ToBack();
            comic.Rect.Scale = Vector2.One;
            ComicCtrl = comic.Need<ComicCtrl>();
        }

        CheckCompleted();
        // Asked for only now, since Dress needs the comic's figure. Its answer was counted from
        // the start, so the call above can't end the loading. A missing comic comes this way too,
        // and so still reaches ResourcesCompleted.
        SkinStoreResources.LoadDetective(IfStillShown<PuppetData?>(Dress));
    }

    /// <summary>Gives the comic's detective the outfit that the player chose.</summary>
    private void Dress(PuppetData? outfit)
    {
        if (ComicCtrl?.ZhentanSk is { } figure && outfit is not null)
        {
            figure.Data = outfit;
            figure.Reinitialise();
            figure.Puppet.Play(ZHENTAN_SIT_IDLE_NAME, true);
        }

        CheckCompleted();
    }

    private void CheckCompleted()
    {
        if (--CheckCount <= 0) Panels.EndLoading(LoadingMode.decode, IfStillShown(ResourcesCompleted));
    }

    private void ResourcesCompleted()
    {
        isLoading = false;
        if (ComicCtrl is null)
        {
            // The chapter behind it must open all the same.
            Log.Warning($"The chapter \"{curKey}\" has no comic.");
            HidePanel(false);
            return;
        }

        AudioManager.PlayBGM(AudioCommon.Comic);
        ComicCtrl.Object.Active = true;
        ComicCtrl.SetOffSet(1, 0);
        ComicCtrl.Init(TriggerCtrlType.comic, this);
    }

    private void Unload()
    {
        showing++;
        if (isLoading) Panels.EndLoading(LoadingMode.decode, null);
        isLoading = false;
        AsyncAssetUtils.ReleaseAll(ResourcesType.comic);
        ResourcesUtils.UnloadAll(ResourcesType.comic);
        ComicCtrl?.OnDestrory();
        ComicCtrl = null;
        AudioManager.ReleaseAllSound();
    }

    private Action IfStillShown(Action call)
    {
        // The number is taken when the call is wrapped: what was asked for in showing 1 is dropped
        // once Unload has made it 2.
        var asked = showing;
        return () =>
        {
            if (asked == showing && !isHide) call();
        };
    }

    private Action<T> IfStillShown<T>(Action<T> call)
    {
        var asked = showing;
        return answer =>
        {
            if (asked == showing && !isHide) call(answer);
        };
    }
}
