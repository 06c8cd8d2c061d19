using BrassKey.Game.Bridge.Records;

namespace BrassKey.Game.Frame.Services;

/// <summary>Something that the player gained or spent.</summary>
/// <param name="type">One of the constants.</param>
/// <param name="resValue">The amounts, as the wallet puts them into words.</param>
/// <param name="resKeep">What is left of them.</param>
/// <param name="key">Where it came from or went to.</param>
/// <param name="keySub">The room, case or product.</param>
/// <param name="position">The screen.</param>
public sealed class ProfitData(int type, string? resValue, string? resKeep, string? key, string? keySub, string? position)
    : INativeDataWriter
{
    public const int Gain = 1;
    public const int Spend = 2;

    public void Writer(NativeDataWriter writer)
    {
        writer.Write(type);
        writer.WriteString(resValue);
        writer.WriteString(resKeep);
        writer.WriteString(key);
        writer.WriteString(keySub);
        writer.WriteString(position);
    }

    public override string ToString() =>
        $"type: {type}, res_value: {resValue}, res_keep: {resKeep}, key: {key}, key_sub: {keySub}, position: {position}";
}
