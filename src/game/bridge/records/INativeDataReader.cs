namespace BrassKey.Game.Bridge.Records;

public interface INativeDataReader
{
    /// <summary>Fills the record's fields in the order in which they were written.</summary>
    void Reader(NativeDataReader reader);
}
