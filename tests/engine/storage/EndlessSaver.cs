using BrassKey.Engine.Storage;

namespace BrassKey.Engine.Tests.Storage;

/// <summary>A process that saves ever new states of a game, until somebody kills it.</summary>
public static class EndlessSaver
{
    public static void Main(string[] arguments)
    {
        var store = new KeyValueStore(arguments[0]);
        for (var state = store.GetInt("state") + 1; ; state++)
        {
            // Both must always tell of the same state.
            store.SetInt("state", state);
            store.SetString("record", new string('x', 20_000 + (state % 50 * 1000)) + state);
            store.Flush();
            if (state % 10 == 0) Console.WriteLine(state);
        }
    }
}
