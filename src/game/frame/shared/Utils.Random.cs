namespace BrassKey.Game.Frame.Shared;

public static partial class Utils
{
    /// <summary>Picks an id; what the guest likes gets a better chance.</summary>
    /// <param name="idS">The ids to choose from.</param>
    /// <param name="weights">One for each id; all alike when absent.</param>
    /// <param name="hobbies">Ids that count more.</param>
    public static string GetRandomByWeight(string[] idS, int[]? weights, List<string>? hobbies)
    {
        weights ??= [.. idS.Select(_ => 10)];
        float total = weights.Sum(weight => weight + 1);
        return idS.Select((id, index) =>
            {
                var score = Dice.Current.Range(0, total) + weights[index] + 1;
                return (id, score: hobbies?.Contains(id) == true ? score + (total * 0.3f) : score);
            })
            .MaxBy(entry => (int)entry.score).id;
    }

    /// <returns>-1 when there is nothing to choose from.</returns>
    public static int GetRandomByWeight(int[] idS, int[] weights)
    {
        if (idS.Length < 2) return idS.Length == 0 ? -1 : idS[0];
        var total = weights.Sum(weight => weight + 1);
        return idS.Select((id, index) => (id, score: weights[index] + Dice.Current.Range(0, total) + 1)).MaxBy(entry => entry.score).id;
    }

    /// <summary>Draws a number other than the last one, where there is another.</summary>
    public static int RandomNum(int lastNum, int dataCount, int firstNum)
    {
        int drawn;
        do drawn = Dice.Current.Range(firstNum, dataCount);
        while (drawn == lastNum && dataCount - firstNum > 1);
        return drawn;
    }

    /// <summary>Draws one number that isn't taken yet and takes it; any number when all are taken.</summary>
    public static int RandomNum(ICollection<int> values, int dataCount, int firstNum) =>
        DrawFree(values, dataCount, firstNum) ?? Dice.Current.Range(firstNum, dataCount);

    /// <summary>Mixes a list where it stands.</summary>
    public static void ListRandom<T>(List<T> sources)
    {
        for (var i = 0; i < sources.Count; i++)
        {
            var other = Dice.Current.Range(0, sources.Count - 1);
            (sources[i], sources[other]) = (sources[other], sources[i]);
        }
    }

    private static int? DrawFree(ICollection<int> values, int dataCount, int firstNum)
    {
        if (!Enumerable.Range(firstNum, Math.Max(0, dataCount - firstNum)).Any(number => !values.Contains(number))) return null;
        while (true)
        {
            var drawn = Dice.Current.Range(firstNum, dataCount);
            if (values.Contains(drawn)) continue;
            values.Add(drawn);
            return drawn;
        }
    }
}
