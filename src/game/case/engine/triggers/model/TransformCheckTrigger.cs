namespace BrassKey.Game.Case.Engine.Triggers.Model;

public sealed class TransformCheckTrigger : CheckGroup
{
    public List<TransformTrigger> tsfTriggers = [];
}
