namespace BrassKey.Game.Frame.Shared;

/// <summary>Small helpers that many rooms of the game share.</summary>
public static partial class Utils;
