using System.Diagnostics.CodeAnalysis;

namespace BrassKey.Tools.Collections.Text;

/// <summary>
/// Replaces a text in a stream of characters. A character is passed on as soon as it can no longer belong to the text, so
/// streams of any length need no memory; call <see cref="Flush"/> at the end. For one thread at a time.
/// </summary>
public sealed class StreamReplacement
{
    private Action<char> output;
    private string mask;
    private string replacement;

    /// <summary>For each number of matched characters, how many of them still match when the first is given up.</summary>
    private int[] fallbacks;

    /// <summary>How many characters are held back. They are always the first ones of the mask.</summary>
    private int matched;

    /// <summary>Makes a replacer that holds nothing back yet.</summary>
    /// <param name="output">Receives the resulting characters.</param>
    /// <param name="mask">The text to replace.</param>
    /// <param name="replacement">What stands in its place; null removes it.</param>
    /// <exception cref="ArgumentNullException"><paramref name="output"/> is null.</exception>
    /// <exception cref="ArgumentException"><paramref name="mask"/> is null or empty.</exception>
    public StreamReplacement(Action<char> output, string mask, string? replacement)
    {
        ArgumentNullException.ThrowIfNull(output);
        this.output = output;
        this.mask = Checked(mask);
        this.replacement = replacement ?? string.Empty;
        fallbacks = FallbacksOf(mask);
    }

    /// <summary>The text to replace. What is held back when it changes is looked through for the new text.</summary>
    /// <exception cref="ArgumentException">The value is null or empty.</exception>
    public string Mask
    {
        get => mask;
        set
        {
            var held = mask[..matched];
            mask = Checked(value);
            fallbacks = FallbacksOf(mask);
            matched = 0;
            Write(held);
        }
    }

    /// <summary>Receives the resulting characters.</summary>
    /// <exception cref="ArgumentNullException">The value is null.</exception>
    public Action<char> Output
    {
        get => output;
        set => output = value ?? throw new ArgumentNullException(nameof(value));
    }

    /// <summary>What stands in place of the mask; null becomes the empty text.</summary>
    [AllowNull]
    public string Replacement
    {
        get => replacement;
        set => replacement = value ?? string.Empty;
    }

    /// <summary>Feeds one character.</summary>
    public void Write(char c)
    {
        while (matched > 0 && c != mask[matched]) PassOn(fallbacks[matched]);

        if (c != mask[matched])
        {
            output(c);
        }
        else if (++matched == mask.Length)
        {
            matched = 0;
            foreach (var other in replacement) output(other);
        }
    }

    /// <summary>Feeds every character of a text; null feeds nothing.</summary>
    public void Write(string? text)
    {
        foreach (var c in text.AsSpan()) Write(c);
    }

    /// <summary>Feeds every character of an array; null feeds nothing.</summary>
    public void Write(char[]? characters)
    {
        foreach (var c in characters.AsSpan()) Write(c);
    }

    /// <summary>Passes on what is held back: nothing more will come.</summary>
    public void Flush() => PassOn(0);

    /// <summary>Forgets what is held back.</summary>
    public void Reset() => matched = 0;

    private static string Checked(string mask) =>
        string.IsNullOrEmpty(mask) ? throw new ArgumentException("The mask must contain at least one character.") : mask;

    private static int[] FallbacksOf(string mask)
    {
        var fallbacks = new int[mask.Length];
        for (int length = 2, kept = 0; length < mask.Length; length++)
        {
            while (kept > 0 && mask[kept] != mask[length - 1]) kept = fallbacks[kept];
            if (mask[kept] == mask[length - 1]) kept++;
            fallbacks[length] = kept;
        }

        return fallbacks;
    }

    /// <summary>Gives up the oldest held characters until only <paramref name="kept"/> are left.</summary>
    private void PassOn(int kept)
    {
        var given = mask.AsSpan(0, matched - kept);
        matched = kept;
        foreach (var c in given) output(c);
    }
}
