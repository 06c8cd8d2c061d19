/*
 * Carries one shop product across the native bridge, as an element of the list in ProductsResult.
 * Writer and Reader must keep the same field order, since the bytes hold no field names. An empty
 * text comes back as null, because the reader gives null for length 0.
 */
using BrassKey.Game.Bridge.Records;

namespace BrassKey.Game.Bridge.Purchases;

public sealed class ProductDetails : INativeData
{
    public string? Id { get; set; }

    public string? Title { get; set; }

    public string? Description { get; set; }

    /// <summary>The price as players see it, in the currency of their store.</summary>
    public string? Price { get; set; }

    public long PriceValue { get; set; }

    public Dictionary<string, string?> Other { get; set; } = [];

    public void Writer(NativeDataWriter writer)
    {
        writer.WriteString(Id);
        writer.WriteString(Title);
        writer.WriteString(Description);
        writer.WriteString(Price);
        writer.Write(PriceValue);
        ServiceFields.Write(writer, Other);
    }

    public void Reader(NativeDataReader reader)
    {
        Id = reader.ReadString();
        Title = reader.ReadString();
        Description = reader.ReadString();
        Price = reader.ReadString();
        PriceValue = reader.ReadLong();
        // A missing or empty map becomes an empty dictionary here, never null.
        Other = ServiceFields.Read(reader);
    }

    public override string ToString() =>
        $"Id:{Id},Title:{Title},Description:{Description},Price:{Price},PriceValue:{PriceValue},Other:{ServiceFields.Text(Other)}";
}
