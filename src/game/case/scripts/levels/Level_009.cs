using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>The last four notes: a piano that plays back what was played last, and then the forehead that ended it.</summary>
public sealed class Level_009 : CaseScript, IActionEvent<AnyReference[]>, IActionEvent<object[]>
{
    private const string KeyPresses = "piano_anjian_anim";
    private const string AllDown = "piano_alldown_anim";

    /// <summary>When each of the four keys is down.</summary>
    private static readonly float[] KeyTimes = [0.34f, 1, 1.68f, 2.34f];

    private ClipPlayer? anjianAnim;

    [Call]
    private void TakePiano(ClipPlayer piano) => anjianAnim ??= piano;

    /// <param name="ended">Shown when the piano has played.</param>
    /// <param name="notes">The sounds of the four keys, in their order.</param>
    [Call(KeyPresses)]
    private void PlayKeys([Caller] VoTrigger ended, [Count(4)] SoundClip[] notes)
    {
        foreach (var (time, note) in KeyTimes.Zip(notes)) anjianAnim?.OnTime(KeyPresses, time, () => adapter.PlaySound(note, false, 1));
        Play(KeyPresses, ended);
    }

    [Call(AllDown)]
    private void PlayAll([Caller] VoTrigger ended, SoundClip chord)
    {
        adapter.PlaySound(chord, false, 1);
        Play(AllDown, ended);
    }

    private void Play(string clip, VoTrigger ended)
    {
        anjianAnim?.OnEnd(clip, ended.ShowItem);
        anjianAnim?.Play(clip);
    }
}
