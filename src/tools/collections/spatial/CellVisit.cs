namespace BrassKey.Tools.Collections.Spatial;

/// <summary>A cell of a spatial tree that a search has yet to look into.</summary>
/// <param name="Cell">The cell.</param>
/// <param name="IsInside">Whether the whole cell lies in the searched shape.</param>
internal readonly record struct CellVisit<T>(Spatial3DCell<T> Cell, bool IsInside);
