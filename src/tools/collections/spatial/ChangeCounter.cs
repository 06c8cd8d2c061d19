namespace BrassKey.Tools.Collections.Spatial;

/// <summary>Counts the changes of a collection, so that a search can tell that the ground moved under its feet.</summary>
internal sealed class ChangeCounter
{
    public int Value { get; set; }
}
