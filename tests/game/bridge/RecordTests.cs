/*
 * Checks the binary form of the bridge records and the way a message hands out its payload. The
 * table of bytes fixes the layout: NativeDataWriter turns a record into those bytes, and
 * NativeDataReader fills a fresh record from them. The private Read helper does only the second
 * half, so a test can feed hand-written hex that is cut short or carries a false count. Such input
 * has to end in a default value or an EndOfStreamException, and a count in the bytes must not
 * decide how much memory is taken.
 */
using System.Text;
using BrassKey.Game.Bridge.Purchases;
using BrassKey.Game.Bridge.Records;
using BrassKey.Game.Bridge.Transport;

namespace BrassKey.Game.Tests.Bridge;

public class RecordTests
{
    /// <summary>
    /// Numbers are little-endian, so -2 becomes FEFFFFFF. A text is a four-byte count of its UTF-8
    /// bytes and then the bytes: "né" counts 3 because é takes two. Null and empty text both give a
    /// zero count. Dictionary entries and nested records are led by one byte, 01 if present and 00
    /// if absent, so a list holding only null ends in count 1 and 00.
    /// </summary>
    public static TheoryData<INativeDataWriter, string> Bytes => new()
    {
        { new BoolNativeData(true), "01" },
        { new IntNativeData(-2), "FEFFFFFF" },
        { new FloatNativeData(1.5f), "0000C03F" },
        { new StringNativeData("né"), "030000006EC3A9" },
        { new StringNativeData(""), "00000000" },
        { new StringNativeData(null), "00000000" },
        { new StringDictNativeData(new() { ["a"] = "b" }), "0100000001" + "0100000061" + "0100000062" },
        { new StringDictNativeData(null), "00000000" },
        { new OnEventPlusNativeData(EventPlatform.UMeng, "e", null), "04000000" + "0100000065" + "00" },
        { new KilnAgentAdsReturn(), "01000000" + "00000000" },
        { new PurchaseDetails { PurchaseID = "p", PurchaseTime = 1 }, "0100000070" + "00000000" + "0100000000000000" + "0100000000" },
        { new PurchaseResponse { TransactionState = InAppTransactionState.Purchasing }, "02000000" + "00" },
        { new ProductsResult { ProductsList = [null] }, "00000000" + "00000000" + "0100000000" },
    };

    [Theory]
    [MemberData(nameof(Bytes))]
    public void Writes_and_reads_the_same_bytes(INativeDataWriter record, string hex)
    {
        var bytes = NativeDataWriter.Encode(record)!;
        Assert.Equal(hex, Convert.ToHexString(bytes));
        // The copy comes from the parameterless constructor, so what it writes can stem only from
        // the bytes or its own defaults. Bytes are compared and not fields, because null and empty
        // text look the same once written.
        var copy = (INativeData)Activator.CreateInstance(record.GetType())!;
        copy.Reader(new NativeDataReader(bytes));
        Assert.Equal(hex, Convert.ToHexString(NativeDataWriter.Encode(copy)!));
    }

    [Fact]
    public void Reads_absence_where_a_length_is_missing_or_too_large()
    {
        Assert.Null(Read<StringNativeData>("00000000").Data);
        Assert.Null(Read<StringNativeData>("").Data);
        // The count is 7FFFFFFF with no bytes behind it, which makes the whole dictionary absent
        // instead of failing.
        Assert.Null(Read<StringDictNativeData>("FFFFFF7F").Data);
        // The input ends before the count of the list. Lists and maps inside a record come back
        // empty here, not null.
        Assert.Empty(Read<ProductsResult>("0000000000000000").ProductsList);
        Assert.Empty(Read<ProductDetails>("00000000000000000000000000000000" + "0000000000000000").Other);
        Assert.True(Read<BoolNativeData>("02").Data);

        // The text's count is used up, its bytes are not.
        var reader = new NativeDataReader(Convert.FromHexString("09000000" + "07000000"));
        Assert.Null(reader.ReadString());
        Assert.Equal(7, reader.ReadInt());
        // A read with a default gives that default at the end of the bytes, while the same read
        // without one throws.
        Assert.Equal(5, reader.ReadInt(5));
        Assert.Throws<EndOfStreamException>(() => reader.ReadInt());
    }

    [Fact]
    public void Keeps_the_later_of_two_equal_keys_and_no_entry_without_one()
    {
        var pair = "01" + "0100000061";
        // The count of 4 covers a=b, a=c, an entry with an empty key and an absent entry. The
        // second "a" overwrites the first, and the last two leave nothing in the map.
        var map = Read<StringDictNativeData>("04000000" + pair + "0100000062" + pair + "0100000063" + "01" + "0000000000000000" + "00").Data;
        Assert.Equal(new Dictionary<string, string?> { ["a"] = "c" }, map);
    }

    [Fact]
    public void Survives_any_bytes()
    {
        // The fixed seed gives the same rounds on every run, so a failure can be repeated.
        var chance = new Random(7);
        Func<byte[], object>[] readers =
        [
            NativeDataReader.Decode<ProductsResult>, NativeDataReader.Decode<PurchasesResult>, NativeDataReader.Decode<PurchaseResponse>,
            NativeDataReader.Decode<OnEventPlusNativeData>, NativeDataReader.Decode<InAppResponse>,
        ];
        var whole = NativeDataWriter.Encode(new ProductsResult
        {
            ProductsList = [new() { Id = "noads", Price = "1 €", Other = new() { ["a"] = "b" } }, new() { Id = "hint" }],
        })!;
        for (var round = 0; round < 3000; round++)
        {
            var bytes = whole[..chance.Next(whole.Length + 1)];
            if (round % 3 > 0) bytes[chance.Next(bytes.Length)..].AsSpan().Clear();
            // Overwrites none to three bytes, by the remainder of the round. An empty array has no
            // byte to hit, hence the check of its length.
            for (var damage = round % 4; damage > 0 && bytes.Length > 0; damage--) bytes[chance.Next(bytes.Length)] = (byte)chance.Next(256);
            var before = GC.GetAllocatedBytesForCurrentThread();
            foreach (var read in readers)
            {
                if (Record.Exception(() => read(bytes)) is { } failure) Assert.IsType<EndOfStreamException>(failure);
            }

            // All five reads together must stay below 1 MiB. A reader that reserved room for a
            // damaged count before checking it against the bytes left would break this.
            Assert.True(GC.GetAllocatedBytesForCurrentThread() - before < 1 << 20);
        }
    }

    [Fact]
    public void A_message_gives_its_payload_only_as_what_it_is()
    {
        // Key and state stay at 5 and 6, so only the type and the data decide the outcome.
        Message Of(byte type, byte[]? data = null) => new(5, 6, type, data);
        Assert.Equal("é", Of(1, Encoding.UTF8.GetBytes("é")).CovertData<string>());
        Assert.Equal([1, 2], Of(2, [1, 2]).CovertData<byte[]>());
        Assert.Null(Of(3).CovertData<Uri>());
        Assert.Null(Of(4).CovertNativeData<BoolNativeData>());
        (Action Wrong, string Text)[] errors =
        [
            (() => Of(2).CovertData<string>(), "Input Type is error.type code: 2"),
            (() => Of(4).CovertData<string>(), "please call CovertNativeData"),
            (() => Of(9).CovertData<string>(), "type error.type code: 9"),
            (() => Of(1).CovertNativeData<BoolNativeData>(), "type is not NativeData"),
        ];
        // The texts are compared whole, so a change of wording in Message has to be made here too.
        Assert.All(errors, error => Assert.Equal(error.Text, Assert.Throws<ArgumentException>(error.Wrong).Message));
        Assert.Equal("""{"Key":5,"State":6,"Type":1,"RawData":"say \"a\""}""", Of(1, "say \"a\""u8.ToArray()).ToString());
        Assert.Equal("""{"Key":5,"State":6,"Type":2,"RawData":"0A-FF"}""", Of(2, [10, 255]).ToString());
        Assert.Equal("""{"Key":5,"State":6,"Type":3,"RawData":null}""", Of(3).ToString());
    }

    private static T Read<T>(string hex)
        where T : class, INativeDataReader, new() => NativeDataReader.Decode<T>(Convert.FromHexString(hex));
}
