using BrassKey.Game.Bridge.Records;

namespace BrassKey.Game.Bridge.Purchases;

/// <summary>Says whether a purchase could be started; how it ends comes later as a <see cref="PurchaseResponse"/>.</summary>
public sealed class InAppResponse : INativeData
{
    public InAppState State { get; set; } = InAppState.Failed;

    public string? Message { get; set; }

    public void Writer(NativeDataWriter writer)
    {
        writer.Write((int)State);
        writer.WriteString(Message);
    }

    public void Reader(NativeDataReader reader)
    {
        State = (InAppState)reader.ReadInt();
        Message = reader.ReadString();
    }

    public override string ToString() => $"State:{State},Message:{Message}";
}
