using System.Text;
using Topten.RichTextKit;

namespace BrassKey.Engine.Text;

/// <summary>
/// Puts the pieces of a line beside each other. The layouter knows two directions, but a number in right-to-left words of a
/// left-to-right text needs a third rule: it stands among them, though it is itself read from the left.
/// </summary>
internal static class ReadingOrder
{
    /// <summary>The line's visible runs from left to right.</summary>
    public static List<FontRun> FromLeft(TextLine line, bool rightToLeft)
    {
        var runs = line.Runs.Where(run => run.RunKind != FontRunKind.TrailingWhitespace).OrderBy(run => run.Start).ToList();
        if (!rightToLeft && runs.TrueForAll(run => run.Direction == TextDirection.LTR && !ContinuesRightToLeft(run))) return runs;
        var levels = runs.ConvertAll(run => Level(run, rightToLeft));
        for (var level = 2; level >= 1; level--)
        {
            for (var from = 0; from < runs.Count; from++)
            {
                var to = from;
                while (to < runs.Count && levels[to] >= level) to++;
                if (to == from) continue;
                runs.Reverse(from, to - from);
                levels.Reverse(from, to - from);
                from = to;
            }
        }
        return runs;
    }

    private static int Level(FontRun run, bool rightToLeft) =>
        run.Direction == TextDirection.RTL ? 1 : rightToLeft || ContinuesRightToLeft(run) ? 2 : 0;

    private static bool ContinuesRightToLeft(FontRun run)
    {
        if (!Any(run, Rune.IsDigit) || Any(run, Rune.IsLetter)) return false;
        foreach (var before in Before(run))
        {
            if (before.Direction == TextDirection.RTL) return true;
            if (Any(before, Rune.IsLetter) || Any(before, rune => rune.Value == '\n')) return false;
        }
        return false;
    }

    /// <summary>What stands before a run, the nearest first. A line above may be empty, where the layouter's own way back fails.</summary>
    private static IEnumerable<FontRun> Before(FontRun run)
    {
        for (var line = run.Line; line is not null; line = line.PreviousLine)
        {
            foreach (var other in line.Runs.Where(other => other.Start < run.Start).OrderByDescending(other => other.Start)) yield return other;
        }
    }

    private static bool Any(FontRun run, Predicate<Rune> test)
    {
        for (var i = 0; i < run.Length; i++)
            if (Rune.TryCreate(run.CodePoints[i], out var rune) && test(rune)) return true;
        return false;
    }
}
