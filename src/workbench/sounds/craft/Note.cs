namespace BrassKey.Workbench.Sounds.Craft;

/// <summary>One written note; times are in beats. Force 1 is played normally.</summary>
internal readonly record struct Note(double Start, double Length, int Pitch, double Force);
