namespace BrassKey.Game.Frame.Panels;

/// <summary>A popup that waits for its turn.</summary>
public readonly record struct PanelPopData(string PanelName, object?[] objs);
