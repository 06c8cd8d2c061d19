/*
 * Lets NetworkTimeSource ask a UDP or TCP server that the test itself runs on a free loopback
 * port. The request blocks, so it runs in a task while the test receives the question and writes
 * the answer. A result is in Unix milliseconds, and 0 means that no usable time came back.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using System.Text;
using BrassKey.Game.Frame.Time;

namespace BrassKey.Game.Tests.Frame.Time;

/// <summary>Against small servers on this machine.</summary>
public class NetworkTimeSourceTests
{
    /// <summary>
    /// NTP counts seconds from 1900, which is 2,208,988,800 before the Unix epoch: 4,000,000,000
    /// becomes 1,791,011,200 and the fraction 0x80000000 adds 500 ms. The second case gives
    /// 1,599,999,999, which is refused as too early, and the third answer is cut to 20 bytes.
    /// </summary>
    [Theory]
    [InlineData(4_000_000_000, 0x80000000, 48, 1_791_011_200_500)]
    [InlineData(3_808_988_799, 0, 48, 0)]
    [InlineData(4_000_000_000, 0, 20, 0)]
    public async Task Reads_when_an_ntp_server_answered(uint seconds, uint fraction, int length, long expected)
    {
        using var server = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        var asking = Task.Run(() => new NetworkTimeSource(((IPEndPoint)server.Client.LocalEndPoint!).Port).RequestTimestampFromNtp("127.0.0.1"));
        var question = await server.ReceiveAsync();
        // A request is 48 bytes long, and 0x1B marks it as version 3 from a client.
        Assert.Equal((48, 0x1B), (question.Buffer.Length, question.Buffer[0]));
        var answer = new byte[48];
        // Bytes 40 to 47 hold the transmit timestamp, seconds first, in network byte order.
        BinaryPrimitives.WriteUInt32BigEndian(answer.AsSpan(40), seconds);
        BinaryPrimitives.WriteUInt32BigEndian(answer.AsSpan(44), fraction);
        await server.SendAsync(answer.AsMemory(0, length), question.RemoteEndPoint);
        Assert.Equal(expected, await asking);
    }

    /// <summary>
    /// A redirect's own Date is enough, so its target on port 1 need not answer. An error status, a
    /// date in 2015 and a missing header each give 0.
    /// </summary>
    [Theory]
    [InlineData("200 OK\r\nDate: Wed, 01 Jan 2031 00:00:00 GMT", 1_924_992_000_000)]
    [InlineData("302 Found\r\nLocation: http://127.0.0.1:1/\r\nDate: Wed, 01 Jan 2031 00:00:00 GMT", 1_924_992_000_000)]
    [InlineData("404 Not Found\r\nDate: Wed, 01 Jan 2031 00:00:00 GMT", 0)]
    [InlineData("200 OK\r\nDate: Thu, 01 Jan 2015 00:00:00 GMT", 0)]
    [InlineData("200 OK", 0)]
    public async Task Reads_the_date_of_a_web_server(string head, long expected)
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        var asking = Task.Run(() => new NetworkTimeSource().RequestTimestampFromHttp($"http://{server.LocalEndpoint}/"));
        using var connection = await server.AcceptTcpClientAsync();
        await connection.GetStream().WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {head}\r\nContent-Length: 0\r\n\r\n"));
        Assert.Equal(expected, await asking);
    }
}
