namespace BrassKey.Game.Case.Scripts.Talk;

/// <summary>Types the texts of a bubble one after the other. Those to come keep their places free.</summary>
/// <param name="texts">In the order in which they are read.</param>
/// <param name="completed">Runs once, when all of them stand.</param>
internal sealed class TalkTyping(IReadOnlyList<TextBlend> texts, Action completed)
{
    private int next;

    public bool IsOver { get; private set; }

    public void Begin()
    {
        foreach (var text in texts) text.Object.Alpha = 0;
        TypeNext();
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
