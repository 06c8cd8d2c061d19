/*
 * Gets the present time from an NTP server or from the Date header of a web answer, as
 * milliseconds since 1970. Both public methods go through Ask, which runs the chosen query and
 * turns a failure or an implausibly early time into 0. The calls block and keep no state between
 * them; UnstableTimeManager makes them on a background task and tries its next server after a 0.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;

namespace BrassKey.Game.Frame.Time;

/// <summary>The time servers of the internet.</summary>
public sealed class NetworkTimeSource(int ntpPort = 123) : ITimeSource
{
    /// <summary>A moment that had passed when the game was made: whoever tells an earlier one is wrong.</summary>
    public const long Earliest = 1_600_000_000_000;

    private const int NtpTimeout = 3000;
    private const int HttpTimeout = 3500;
    private const int NtpLength = 48;

    /// <summary>Says that this is version 3, and a client.</summary>
    private const byte NtpClient = 0x1B;

    /// <summary>Where the answer says when it was sent.</summary>
    private const int NtpTransmitted = 40;

    private static readonly DateTime NtpEpoch = new(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public long RequestTimestampFromNtp(string server) => Ask(server, AskNtp);

    public long RequestTimestampFromHttp(string server) => Ask(server, AskHttp);

    private static long Ask(string server, Func<string, long> ask)
    {
        if (server.Length == 0) return 0;
        try
        {
            var time = ask(server);
            // An answer whose sending time is zero reads as 1900, a negative number of
            // milliseconds, and falls out here too.
            return time < Earliest ? 0 : time;
        }
        catch (Exception exception) when (exception is SocketException or HttpRequestException or OperationCanceledException or TimeoutException)
        {
            // Whoever plays offline did nothing wrong.
            Log.Message($"{server} tells no time: {exception.Message}");
            return 0;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"Asking {server} for the time");
            return 0;
        }
    }

    private static long AskHttp(string server)
    {
        using var client = new HttpClient(new HttpClientHandler { AllowAutoRedirect = false });
        client.Timeout = TimeSpan.FromMilliseconds(HttpTimeout);
        using var request = new HttpRequestMessage(HttpMethod.Get, server);
        using var answer = client.Send(request, HttpCompletionOption.ResponseHeadersRead);
        // A redirect isn't followed, as its own Date header already tells the time; an answer
        // without that header gives 0.
        var told = answer.IsSuccessStatusCode || answer.StatusCode is HttpStatusCode.MovedPermanently or HttpStatusCode.Found;
        return told ? answer.Headers.Date?.ToUnixTimeMilliseconds() ?? 0 : 0;
    }

    private long AskNtp(string server)
    {
        using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        socket.SendTimeout = NtpTimeout;
        // The lookup below has a limit of its own, so one question can take about twice this time:
        // 3000 ms for the name and 3000 ms for the answer.
        socket.ReceiveTimeout = NtpTimeout;
        // A network that swallows every question would keep the player waiting for the name alone.
        var addresses = Dns.GetHostAddressesAsync(server, AddressFamily.InterNetwork).WaitAsync(TimeSpan.FromMilliseconds(NtpTimeout));
        socket.Connect(addresses.GetAwaiter().GetResult()[0], ntpPort);

        var message = new byte[NtpLength];
        message[0] = NtpClient;
        socket.Send(message);
        socket.Receive(message);
        var seconds = BinaryPrimitives.ReadUInt32BigEndian(message.AsSpan(NtpTransmitted));
        ulong fraction = BinaryPrimitives.ReadUInt32BigEndian(message.AsSpan(NtpTransmitted + sizeof(uint)));
        // The fraction counts parts of 1/2^32 second: 2147483648 becomes 2147483648000 /
        // 4294967296 = 500 ms. It is held as a ulong because the product needs more than 32 bits.
        var sent = NtpEpoch.AddSeconds(seconds).AddMilliseconds((fraction * 1000) >> 32);
        return new DateTimeOffset(sent).ToUnixTimeMilliseconds();
    }
}
