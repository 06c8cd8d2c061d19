namespace BrassKey.Game.Case.Engine.Triggers.Animations;

/// <summary>Shows a row of pictures on the object's image, the second one first: the object itself stands for the first.</summary>
public sealed class DoFrameAnim_Trigger : BaseAnimation_Trigger
{
    private const float ShortestInterval = 0.1f;

    private Sprite? startSprite;
    private bool play;
    private float timer;
    private float tempTimeCold;
    private int index;
    private int loopCount;

    [Authored] public List<Sprite> spriteAtlas { get; set; } = [];

    /// <summary>Seconds for which a picture is shown.</summary>
    [Authored] public float interval { get; set; } = 1;
    [Authored] public float startDelayTime { get; set; }

    /// <summary>For how long the last picture is shown beyond that.</summary>
    [Authored] public float endDelayTime { get; set; }

    /// <summary>The object takes each picture's own size.</summary>
    [Authored] public bool resize { get; set; }

    public override TriggerAnimationType animType => TriggerAnimationType.FrameAnim;

    /// <summary>The picture that was left on the object, also after the last one.</summary>
    public override float? HeldAt =>
        !play && startSprite is not null && (index == 0 || Object.Get<Image>()?.Sprite == spriteAtlas[index]) ? index : null;

    private float Interval => Math.Max(interval, ShortestInterval);

    public override void PlayAnimation(VoTrigger? callTrigger)
    {
        if (OnPlayMode || Object.Get<Image>() is not { } image) return;
        this.callTrigger = callTrigger;
        (timer, index, loopCount) = (0, 0, 0);
        tempTimeCold = Interval + startDelayTime;
        startSprite = image.Sprite;
        OnPlayMode = play = true;
    }

    public override void StopAnimation()
    {
        if (autoKill && startSprite is not null && Object.Get<Image>() is { } image) image.Sprite = startSprite;
        OnPlayMode = play = false;
    }

    public override void PauseAnimation() => play = false;

    public override void ResumeAnimation() => play = true;

    public override void Hold(float place)
    {
        OnPlayMode = play = false;
        if (place < 1 || place >= spriteAtlas.Count) return;
        index = (int)place;
        ShowPicture();
    }

    protected override void Animate(float seconds)
    {
        if (!play || spriteAtlas.Count < 2) return;
        timer += seconds;
        if (timer < tempTimeCold) return;
        timer = 0;
        Tick();
        tempTimeCold = Interval + (index == spriteAtlas.Count - 1 ? endDelayTime : 0);
    }

    private void Tick()
    {
        if (index == spriteAtlas.Count - 1)
        {
            loopCount++;
            callTrigger?.ShowItem();
            if (loops > 0 && loopCount >= loops)
            {
                StopAnimation();
                return;
            }
        }

        index = (index + 1) % spriteAtlas.Count;
        ShowPicture();
    }

    private void ShowPicture()
    {
        var image = Object.Need<Image>();
        image.Sprite = spriteAtlas[index];
        if (resize) image.SetNativeSize();
    }
}
