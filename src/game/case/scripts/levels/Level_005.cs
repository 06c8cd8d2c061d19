using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>Two magpies: what one of them lets go is no longer seen in her beak.</summary>
public sealed class Level_005 : CaseScript, IActionEvent<object[]>
{
    [Call("hideKey")]
    private void HideKey(Skeleton[] magpies)
    {
        foreach (var magpie in magpies)
        {
            if (magpie.Puppet.Bone("point") is { } key) key.Scale = 0;
        }
    }
}
