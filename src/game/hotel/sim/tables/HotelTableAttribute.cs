namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>Marks the rows of one of the hotel's tables. The house with the plant has tables of its own.</summary>
public sealed class HotelTableAttribute(string file)
    : TableAttribute(HotelCommon.ADDRESS_CONFIG_A + file, HotelCommon.ADDRESS_CONFIG_B + file)
{
    public string File { get; } = file;
}
