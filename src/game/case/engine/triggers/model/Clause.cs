namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>One step of a trigger's logic: the events it waits for. Whichever fires moves the logic on.</summary>
public sealed class Clause
{
    /// <summary>The author's note.</summary>
    public string? descript;

    /// <summary>An event whose conditions fail moves the logic on too, without any results.</summary>
    public bool failBreak;

    public List<VoEvent> events = [];

    public VoEvent? First(ActionType type)
    {
        foreach (var item in events)
        {
            if (item.actionType == type) return item;
        }

        return null;
    }
}
