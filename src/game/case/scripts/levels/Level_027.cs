using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>Who pushed Livia?: the night of thirty years ago lies over a room, and goes when nobody needs it any more.</summary>
public sealed class Level_027 : CaseScript, IActionEvent<object[]>, IActionEvent
{
    private const float LadyTime = 2;
    private const float RoomTime = 1;

    private Skeleton? grandMa;
    private Image? memoryEffectBG;
    private Image? fenWei;

    /// <param name="lady">Who is remembered.</param>
    /// <param name="pictures">Where she stood, which stays; then the room of that night, and the mist round it.</param>
    [Call]
    private void Remember(Skeleton lady, [Count(3)] Image[] pictures) => (grandMa, memoryEffectBG, fenWei) = (lady, pictures[1], pictures[2]);

    /// <summary>First she goes, who turns to the room once more, then all that was round her.</summary>
    [Call]
    private void Forget()
    {
        if (grandMa is null || memoryEffectBG is null || fenWei is null) return;
        grandMa.Flip = false;
        Sequence.Create(grandMa.Object)
            .Append(grandMa.TweenAlpha(0, LadyTime))
            .Append(memoryEffectBG.TweenAlpha(0, RoomTime))
            .Join(fenWei.TweenAlpha(0, RoomTime));
    }
}
