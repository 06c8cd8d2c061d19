namespace BrassKey.Game.Frame.Time;

/// <summary>Who is asked for the time, in this order.</summary>
public sealed record TimeServers
{
    public string FirstNtp { get; set; } = string.Empty;

    public string Https { get; set; } = string.Empty;

    public string SecondNtp { get; set; } = string.Empty;
}
