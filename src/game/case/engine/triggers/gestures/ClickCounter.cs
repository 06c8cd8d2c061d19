using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Case.Engine.Triggers.Gestures;

/// <summary>Counts clicks that follow each other quickly.</summary>
internal sealed class ClickCounter
{
    private int count;
    private float sinceClick;

    /// <summary>Takes a click; true when it is the last one that the event asks for.</summary>
    public bool Complete(VoEvent item)
    {
        if (count > 0 && sinceClick > item.clickInterval) return false;
        count++;
        sinceClick = 0;
        if (count < item.clickCount) return false;
        count = 0;
        return true;
    }

    /// <summary>One frame without a click; after a long pause the count starts anew.</summary>
    public void Wait(VoEvent item)
    {
        sinceClick += GameLoop.StepSeconds;
        if (sinceClick > item.clickInterval) count = 0;
    }
}
