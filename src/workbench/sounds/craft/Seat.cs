namespace BrassKey.Workbench.Sounds.Craft;

/// <summary>Where a player sits: how loud, how far to the left (-1) or right (1), how much of the room answers.</summary>
internal readonly record struct Seat(double Volume, double Side = 0, double Room = 0.2);
