namespace BrassKey.Game.Bridge.Records;

public interface INativeDataWriter
{
    /// <summary>Appends the record's fields in their fixed order.</summary>
    void Writer(NativeDataWriter writer);
}
