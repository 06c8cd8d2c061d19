/*
 * Turns the bytes of an analytics record into one line of name=value words. The message's key
 * picks a list of fields, and each field's function then takes its value from one reader that they
 * share. A key without a list gives plain hex instead.
 */
using BrassKey.Game.Bridge.Records;

namespace BrassKey.Game.Bridge.Standin;

/// <summary>Puts the game's analytics records into words. Their layout belongs to the message that carries them.</summary>
internal static class RecordWords
{
    /// <summary>
    /// The reads are given no position, so each list must keep the order in which the record holds
    /// its fields; swapping two of them spoils the values that follow.
    /// </summary>
    private static readonly Dictionary<int, (string Name, Func<NativeDataReader, object?> Read)[]> Layouts = new()
    {
        [GameKey.Case] = [("case", Text), ("finish", Number), ("score", Number), ("hints", Texts), ("position", Number)],
        [GameKey.Offer] = [("ad", Text), ("ready", Flag), ("room", Text)],
        [GameKey.Floor] =
        [
            ("key", Text), ("floor", Text), ("target", Text), ("sub", Text), ("before", Number), ("after", Number),
            ("paid", Text), ("gained", Text),
        ],
        [GameKey.Profit] = [("type", Number), ("amount", Text), ("balance", Text), ("key", Text), ("sub", Text), ("position", Text)],
    };

    public static string Of(int message, byte[] record)
    {
        if (!Layouts.TryGetValue(message, out var fields)) return Convert.ToHexString(record);
        var reader = new NativeDataReader(record);
        // An absent value leaves its name with nothing after the equals sign, as in "case=
        // finish=1".
        return string.Join(' ', fields.Select(field => $"{field.Name}={field.Read(reader)}"));
    }

    private static object? Text(NativeDataReader reader) => reader.ReadString();

    private static object? Number(NativeDataReader reader) => reader.ReadInt();

    private static object? Flag(NativeDataReader reader) => reader.ReadBoolean();

    /// <summary>
    /// An absent array gives an empty text, and an absent element keeps its place: a, none, b
    /// becomes "a,,b".
    /// </summary>
    private static object? Texts(NativeDataReader reader) =>
        string.Join(',', (reader.ReadNativeDataArray<StringNativeData>() ?? []).Select(text => text?.Data));
}
