using System.Collections.Concurrent;
using System.Text;

namespace BrassKey.Game.Bridge.Texts;

/// <summary>Formats texts with a few builders that are used again and again, from any thread.</summary>
public static class KilnSDKTextUtils
{
    private const int Capacity = 4;

    private static readonly BlockingCollection<StringBuilder> Pool = Fill();

    /// <summary>Takes a builder, waiting while all are taken.</summary>
    public static StringBuilder Get() => Pool.Take();

    public static void Put(StringBuilder builder) => Pool.Add(builder.Clear());

    public static string Format(string format, params object?[] args)
    {
        var builder = Get();
        try
        {
            return builder.AppendFormat(CultureInfo.CurrentCulture, format, args).ToString();
        }
        finally
        {
            Put(builder);
        }
    }

    private static BlockingCollection<StringBuilder> Fill()
    {
        var pool = new BlockingCollection<StringBuilder>(Capacity);
        for (var i = 0; i < Capacity; i++) pool.Add(new StringBuilder());
        return pool;
    }
}
