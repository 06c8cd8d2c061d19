using BrassKey.Game.Bridge.Records;

namespace BrassKey.Game.Frame.Services;

/// <summary>How a case went.</summary>
/// <param name="position">Its place in the case list, from 1.</param>
/// <param name="level">Its key.</param>
/// <param name="finishType">How it ended; 0 when it begins.</param>
/// <param name="score">Always 0 so far.</param>
/// <param name="hints">The hints that were used.</param>
public sealed class DepthDataLevel(int position, string? level, int finishType, int score, string[]? hints) : INativeDataWriter
{
    public void Writer(NativeDataWriter writer)
    {
        writer.WriteString(level);
        writer.Write(finishType);
        writer.Write(score);
        writer.WriteNativeDataArray(hints?.Select(hint => new StringNativeData(hint)).ToArray());
        writer.Write(position);
    }

    public override string ToString() =>
        $"Level: {level}, finishType: {finishType}, score: {score}, hints: {string.Join(' ', hints ?? [])}, position: {position}";
}
