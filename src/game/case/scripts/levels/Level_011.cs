/*
 * Starts the scene's figures and keeps two pictures of one cat in the same round of eating and
 * sleeping. Begin sets the far cat going and only stores the near one; ShowFromNear gives that one
 * the far cat's motion, time and count. From then on each cat counts its own completed motions in
 * its handler and starts the round again. CatEatAnim2 and WakeFromNear end the round by detaching
 * those handlers.
 */
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>The biscuit guard: a soldier who meets a door, and a cat who eats and sleeps in step with himself seen from near.</summary>
public sealed class Level_011 : CaseScript, IActionEvent<string[]>, IActionEvent<AnyReference[]>, IActionEvent<object[]>
{
    /// <summary>One biscuit, and three breaths of sleep.</summary>
    private const int catEatAnimLength = 4;
    private const int Biscuits = 3;

    private Skeleton? sceneCatSk;
    private Skeleton? tCatSk;

    // How much of the round is over.
    private int sceneCatEatAnimCount;
    private int tCatEatAnimCount;
    private bool hasShowTCat;
    private SoundClip? sleepClip;
    private bool playingSleepAudio;

    /// <summary>The figure's name says what begins.</summary>
    [Call]
    private void Begin(Skeleton figure)
    {
        switch (figure.Object.Name)
        {
            case "Anim_shibing":
                figure.Puppet.Play(nameof(ShiBing.chuji), loop: false);
                figure.Puppet.Queue(nameof(ShiBing.shouji), loop: false);
                figure.Puppet.Queue(nameof(ShiBing.idle), loop: true);
                break;
            case "Anim_cat_c":
                // Beginning again with the handler still attached would count each motion twice
                // and cut the round short.
                if (sceneCatSk is not null) sceneCatSk.Puppet.Completed -= SceneCatHandleComplete;
                sceneCatSk = figure;
                sceneCatEatAnimCount = 0;
                CatEatAnim(figure);
                figure.Puppet.Completed += SceneCatHandleComplete;
                break;
            case "Anim_cat_t":
                tCatSk = figure;
                break;
        }
    }

    /// <summary>Whoever looks at him from near finds him as he is in the room.</summary>
    [Call("eat1")]
    private void ShowFromNear(SoundClip snoring)
    {
        (sleepClip, playingSleepAudio) = (snoring, false);
        // He may have been asleep when he got another biscuit.
        adapter.StopSound(snoring);
        // Both cats must have been through Begin; otherwise only the sound is dealt with.
        if (sceneCatSk?.Puppet is not { } far || tCatSk?.Puppet is not { } near) return;
        near.Completed -= TCatHandleComplete;
        // With a count of 2 taken over, both cats need two more completions before they eat again.
        tCatEatAnimCount = sceneCatEatAnimCount;
        switch (far.Playing)
        {
            case nameof(Cat.chi_binggan):
                near.Play(nameof(Cat.chi_binggan), loop: false, far.Time);
                near.Queue(nameof(Cat.shuijiao), loop: true);
                break;
            case nameof(Cat.shuijiao):
                Snore();
                near.Play(nameof(Cat.shuijiao), loop: true, far.Time);
                break;
        }

        near.Completed += TCatHandleComplete;
        hasShowTCat = true;
    }

    /// <summary>Three biscuits are another matter: he sits up.</summary>
    [Call("eat2")]
    private void CatEatAnim2()
    {
        if (sceneCatSk?.Puppet is not { } cat) return;
        // Otherwise the round's fourth completion would send him back to single biscuits and
        // sleep.
        cat.Completed -= SceneCatHandleComplete;
        cat.Play(nameof(Cat.chi_binggan3), loop: false);
        // Play has already given the first biscuit, so two more are queued.
        for (var i = 1; i < Biscuits; i++) cat.Queue(nameof(Cat.chi_binggan3), loop: false);
        cat.Queue(nameof(Cat.idle), loop: true);
    }

    [Call("eat3")]
    private void WakeFromNear()
    {
        if (tCatSk?.Puppet is not { } cat) return;
        // Loops of idle complete too, and enough of them would start him eating again.
        if (hasShowTCat) cat.Completed -= TCatHandleComplete;
        cat.Play(nameof(Cat.idle), loop: true);
    }

    private static void CatEatAnim(Skeleton cat)
    {
        cat.Puppet.Play(nameof(Cat.chi_binggan), loop: false);
        cat.Puppet.Queue(nameof(Cat.shuijiao), loop: true);
    }

    private void SceneCatHandleComplete(string motion)
    {
        // Eating makes the count 1 and three loops of sleep bring it to 4, which starts the next
        // biscuit at 0.
        if (++sceneCatEatAnimCount < catEatAnimLength) return;
        sceneCatEatAnimCount = 0;
        CatEatAnim(sceneCatSk!);
    }

    private void TCatHandleComplete(string motion)
    {
        if (++tCatEatAnimCount >= catEatAnimLength)
        {
            tCatEatAnimCount = 0;
            playingSleepAudio = false;
            adapter.StopSound(sleepClip!);
            CatEatAnim(tCatSk!);
        }

        // A count above 0 means the biscuit is eaten and he sleeps; the flag keeps later breaths
        // from starting the looped snoring again.
        if (tCatEatAnimCount > 0 && !playingSleepAudio) Snore();
    }

    private void Snore()
    {
        playingSleepAudio = true;
        adapter.PlaySound(sleepClip!, true, 1);
    }
}
