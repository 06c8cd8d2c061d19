namespace BrassKey.Engine.Text;

/// <summary>One face of "fonts.json".</summary>
/// <param name="Regular">The file of the normal weight.</param>
/// <param name="Bold">The file of the bold weight; without one the normal weight serves for both.</param>
/// <param name="Scripts">The scripts that the face is there for.</param>
/// <param name="Except">First and last of the characters that the face has, but not as a full alphabet.</param>
/// <param name="Scale">Makes letters of different scripts look equally large in one line.</param>
internal sealed record FontEntry(
    string Regular, string? Bold, IReadOnlyList<string> Scripts, int[]? Except = null, float Scale = 1);
