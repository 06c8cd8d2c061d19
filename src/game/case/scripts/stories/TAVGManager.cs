namespace BrassKey.Game.Case.Scripts.Stories;

/// <summary>The pictures and text blocks of the story that is open. Each story has a manager of its own.</summary>
public sealed class TAVGManager : Manager
{
    private ObjPool<TextBlend> tavgTextPool = null!;
    private SpriteAtlas? thisAtlas;
    private SpriteAtlas? headAtlas;

    private TAVGManager()
    {
    }

    public static TAVGManager I
    {
        get
        {
            var held = GameRun.Current.Get<Held>();
            if (held.Instance is not null) return held.Instance;
            held.Instance = new TAVGManager();
            held.Instance.Init();
            return held.Instance;
        }
    }

    public override void Init()
    {
        var text = ResourcesUtils.Load<Template>(ResourcesType.tavg, TAVGCommon.RES_TAVG_TEXT)
            ?? throw new InvalidOperationException($"The text block \"{TAVGCommon.RES_TAVG_TEXT}\" is missing.");
        tavgTextPool = new ObjPool<TextBlend>(text.Create());
    }

    public override void OnUpdate()
    {
    }

    public override void Disposeable(bool disposing)
    {
        if (disposing) Unload();
    }

    public TextBlend PopText() => tavgTextPool.PopOne();

    /// <returns>Null while the story's pictures aren't there, and for a name that they don't have.</returns>
    public Sprite? GetSprite(string name) => thisAtlas?.Get(name);

    public Sprite? GetHead(string name) => headAtlas?.Get(name);

    internal void SetDisplayAtlas(SpriteAtlas atlas) => thisAtlas = atlas;

    internal void SetHeadAtlas(SpriteAtlas atlas) => headAtlas = atlas;

    /// <summary>
    /// Both asset groups are released whole, not just what this manager loaded, so nothing from
    /// decode or tavg may still be in use when this runs.
    /// </summary>
    private static void Unload()
    {
        I18n.Instance.RemoveExt(TAVGCommon.LANGUAGE_TAVG);
        foreach (var group in (ReadOnlySpan<ResourcesType>)[ResourcesType.decode, ResourcesType.tavg])
        {
            AsyncAssetUtils.ReleaseAll(group);
            ResourcesUtils.UnloadAll(group);
        }

        AudioManager.ReleaseAllSound();
        GameRun.Current.Get<Held>().Instance = null;
    }

    private sealed class Held
    {
        public TAVGManager? Instance { get; set; }
    }
}
