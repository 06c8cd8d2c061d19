namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>Passes while all further objects lie on the first one.</summary>
public sealed class ContactCheckTrigger : CheckGroup
{
    public List<VoTrigger> contactItems = [];
}
