using BrassKey.Game.Bridge.Records;

namespace BrassKey.Game.Bridge.Purchases;

/// <summary>The further fields that the shop service gives with a product or a purchase: always there, maybe empty.</summary>
internal static class ServiceFields
{
    public static void Write(NativeDataWriter writer, Dictionary<string, string?> fields) =>
        writer.WriteNativeData(new StringDictNativeData(fields));

    public static Dictionary<string, string?> Read(NativeDataReader reader) =>
        reader.ReadNativeData<StringDictNativeData>()?.Data ?? [];

    public static string Text(Dictionary<string, string?> fields) =>
        $"{{{string.Join(",", fields.Select(field => $"{field.Key}:{field.Value}"))}}}";
}
