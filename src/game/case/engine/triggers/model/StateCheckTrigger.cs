namespace BrassKey.Game.Case.Engine.Triggers.Model;

public sealed class StateCheckTrigger : CheckGroup
{
    public List<StateTrigger> stateTriggers = [];
}
