namespace BrassKey.Game.Case.Scripts.Talk;

/// <summary>Types the texts of a bubble one after the other. Those to come keep their places free.</summary>
/// <param name="texts">In the order in which they are read.</param>
/// <param name="completed">Runs once, when all of them stand.</param>
internal sealed class TalkTyping(IReadOnlyList<TextBlend> texts, Action completed)
{
    /// <summary>Seconds in which one finds a text, and those for each of its signs once it stands.</summary>
    private const float FIND_DUR = 0.3f;
    private const float SIGN_DUR = 0.06f;

    private float toRead = FIND_DUR + (SIGN_DUR * texts.Sum(text => text.text?.Length ?? 0));
    private int next;

    public bool IsOver { get; private set; }

    /// <summary>The player has had the time to read it.</summary>
    public bool IsRead => toRead <= 0;

    public void Begin()
    {
        foreach (var text in texts) text.Object.Alpha = 0;
        TypeNext();
    }

    /// <summary>One frame in which the player can read.</summary>
    public void Read()
    {
        if (IsOver) toRead -= GameLoop.StepSeconds;
    }

    /// <summary>Shows at once what is still to be typed.</summary>
    public void End()
    {
        if (IsOver) return;
        IsOver = true;
        foreach (var text in texts)
        {
            text.Object.Alpha = 1;
            text.EffectEnd();
        }

        completed();
    }

    private void TypeNext()
    {
        if (IsOver) return;
        if (next == texts.Count)
        {
            IsOver = true;
            completed();
            return;
        }

        var text = texts[next++];
        text.Object.Alpha = 1;
        text.PlayEffect(TypeNext);
    }
}
