using BrassKey.Game.Bridge.Records;

namespace BrassKey.Game.Frame.Services;

/// <summary>Something that the player did in the hotel.</summary>
public sealed class FloorData : INativeData
{
    /// <summary>What was done, such as "furniture" or "waiter".</summary>
    public string? key;

    /// <summary>The room it was done in.</summary>
    public string? layer;
    public string? target_id;
    public string? target_sub_id;

    /// <summary>A level or number before and after it.</summary>
    public int value_before;
    public int value_after;

    /// <summary>What was paid and gained, as the wallet puts it into words.</summary>
    public string? use_tools;
    public string? gain_tools;

    public void Writer(NativeDataWriter writer)
    {
        writer.WriteString(key);
        writer.WriteString(layer);
        writer.WriteString(target_id);
        writer.WriteString(target_sub_id);
        writer.Write(value_before);
        writer.Write(value_after);
        writer.WriteString(use_tools);
        writer.WriteString(gain_tools);
    }

    public void Reader(NativeDataReader reader)
    {
        key = reader.ReadString();
        layer = reader.ReadString();
        target_id = reader.ReadString();
        target_sub_id = reader.ReadString();
        value_before = reader.ReadInt();
        value_after = reader.ReadInt();
        use_tools = reader.ReadString();
        gain_tools = reader.ReadString();
    }

    public override string ToString() =>
        $"key: {key}, layer: {layer}, target_id: {target_id}, target_sub_id: {target_sub_id}, value_before: {value_before}, " +
        $"value_after: {value_after}, use_tools: {use_tools}, gain_tools: {gain_tools}";
}
