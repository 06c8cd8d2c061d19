/*
 * Loads the five things a story waits for, side by side, and starts it when the last has answered.
 * LoadStory sets CheckCount and sends the requests; each answer stores its result and then calls
 * CheckCompleted. At zero the loading screen ends and ResourcesCompleted either leaves with a tip
 * or fills in the title and the head and calls Begin.
 */
using System.Text;
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Scripts.Stories;

/// <content>Gets a story together, and lets go of it.</content>
public sealed partial class TAVGPanel
{
    private const float LoadingTime = 0.3f;

    private readonly Dictionary<int, TAVGNode> nodesDic = [];
    private TAVGData CurData = new();

    /// <summary>Who writes to the player.</summary>
    private Sprite? roleSp;

    /// <summary>The loads that haven't answered yet.</summary>
    private int CheckCount;
    private bool isLoading;

    private void LoadStory()
    {
        isLoading = true;
        nodesDic.Clear();
        Panels.ShowLoading(LoadingTime, LoadingMode.decode);
        // Counts the notes, the texts, the story's pictures or their absence, the heads and
        // DecodeResources. It is set before the first request, so an answer that comes at once
        // can't bring it to zero early. Another load needs a higher count and exactly one
        // CheckCompleted on each of its paths, or the loading screen stays.
        CheckCount = 5;
        AsyncAssetUtils.LoadAssetAsync<byte[]>(ResourcesType.tavg, Address(TAVGCommon.ADDRES_CONFIG), TakeStory);
        AsyncAssetUtils.LoadAssetAsync<byte[]>(ResourcesType.decode, Address(TAVGCommon.ADDRES_LANGUAGE), TakeTexts);
        // A story may do without pictures.
        AsyncAssetUtils.LoadResourceLocationsAsync<Drawing>(ResourcesType.tavg, Address(TAVGCommon.ADDRES_DISPLAY_ATLAS), exists =>
        {
            if (exists) LoadAtlas(Address(TAVGCommon.ADDRES_DISPLAY_ATLAS), TAVGManager.I.SetDisplayAtlas);
            else CheckCompleted();
        });
        LoadAtlas(TAVGCommon.ADDRES_TAVG_HEAD, TAVGManager.I.SetHeadAtlas);
        DecodeResources.Init(CheckCompleted);
    }

    private string Address(string address) => string.Format(CultureInfo.InvariantCulture, address, levelCommand.curLvConfigAsset.key);

    private void TakeStory(byte[]? story)
    {
        CurData = JsonUtils.ToObject<TAVGData>(Encoding.UTF8.GetString(story ?? [])) ?? new();
        // Of two notes with the same ID the later one wins.
        foreach (var node in CurData.nodes) nodesDic[node.ID] = node;
        CheckCompleted();
    }

    private void TakeTexts(byte[]? texts)
    {
        if (texts is not null) I18n.Instance.AddExt(TAVGCommon.LANGUAGE_TAVG, texts);
        CheckCompleted();
    }

    private void LoadAtlas(string address, Action<SpriteAtlas> take)
    {
        var atlas = new SpriteAtlas(address);
        atlas.Load(ResourcesType.tavg, () =>
        {
            // The atlas is handed over before it is counted, because the last count leads to
            // ResourcesCompleted, which asks the manager for a head.
            take(atlas);
            CheckCompleted();
        });
    }

    private void CheckCompleted()
    {
        if (--CheckCount == 0) Panels.EndLoading(LoadingMode.decode, ResourcesCompleted);
    }

    private void ResourcesCompleted()
    {
        isLoading = false;
        if (nodesDic.Count == 0 || !I18n.Instance.InternalExtends.ContainsKey(TAVGCommon.LANGUAGE_TAVG))
        {
            Log.Warning($"The story \"{levelCommand.curLvConfigAsset.key}\" lacks its notes or their texts.");
            Panels.DecodeExit(true);
            Panels.ShowTips(I18n.GetText("Main_text_furnishing"));
            return;
        }

        // The title is the first name that isn't the protagonist's: with protagonist 1 and keys 1
        // and 2 it is that of 2. First throws when namePair or headPair holds nobody else.
        titleText.text = GetCharacterName(CurData.namePair.Keys.First(IsOther));
        roleSp = TAVGManager.I.GetHead(CurData.headPair.First(head => IsOther(head.Key)).Value);
        Begin();
    }

    private bool IsOther(int role) => role != CurData.protagonist;

    private string? GetCharacterName(int role) => I18n.GetText(CurData.namePair[role], TAVGCommon.LANGUAGE_TAVG);
}
