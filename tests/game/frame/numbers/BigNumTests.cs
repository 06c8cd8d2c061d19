/*
 * Pins down how BigNum, a mantissa with a unit that counts steps of a thousand, is printed, read,
 * calculated, compared and saved. The tables and cases cover the borders: carrying into the next
 * unit, amounts too far apart to matter to each other, and zero in all the ways it can come about.
 * Equality of BigNum is what most of the checks rest on.
 */
using System.Text.Json;
using BrassKey.Game.Frame.Numbers;

namespace BrassKey.Game.Tests.Frame.Numbers;

public class BigNumTests
{
    /// <summary>
    /// Units from 5 on are letter pairs, 26 to each first letter: 5 is aa, 30 is az, 31 is ba, and
    /// 5 + 675 = 680 is zz, where it stops. Rounding up to 1000 doesn't move on to the next unit.
    /// </summary>
    [Theory]
    [InlineData(250, 0, "250")]
    [InlineData(999.6, 0, "1000")]
    [InlineData(12.25, 1, "12.2K")]
    [InlineData(999.999, 1, "1000K")]
    [InlineData(3.04, 2, "3.04M")]
    [InlineData(1, 5, "1aa")]
    [InlineData(1, 30, "1az")]
    [InlineData(1, 31, "1ba")]
    [InlineData(1, 680, "1zz")]
    [InlineData(1, 900, "1zz")]
    public void Prints_short(double mantissa, int unit, string text) => Assert.Equal(text, new BigNum(mantissa, unit).ToString());

    /// <summary>
    /// Owned amounts are cut and not rounded. As a double, 4.35 times 100 falls just below 435, so
    /// plain cutting would print 4.34K.
    /// </summary>
    [Theory]
    [InlineData(999.6, 0, "999")]
    [InlineData(1.999, 1, "1.99K")]
    [InlineData(4.35, 1, "4.35K")]
    [InlineData(11.999, 1, "11.9K")]
    [InlineData(12, 1, "12K")]
    [InlineData(999.999, 1, "999K")]
    public void Nobody_reads_of_more_than_she_owns(double mantissa, int unit, string text) => Assert.Equal(text, new BigNum(mantissa, unit).ToOwnedString());

    /// <summary>
    /// No text and "NaN" read as zero. Of 1234567 only three decimals of the mantissa are kept.
    /// </summary>
    [Theory]
    [InlineData(null, 0, 0)]
    [InlineData("", 0, 0)]
    [InlineData("NaN", 0, 0)]
    [InlineData("123", 123, 0)]
    [InlineData("1000", 1, 1)]
    [InlineData("123456", 123.456, 1)]
    [InlineData("1234567", 1.234, 2)]
    public void Reads_digits(string? digits, double mantissa, int unit) => Assert.Equal(new BigNum(mantissa, unit), new BigNum(digits));

    [Theory]
    [InlineData("12.5")]
    [InlineData("-123456")]
    [InlineData("123456.")]
    [InlineData("abc")]
    public void Refuses_what_is_no_number(string text) => Assert.Throws<FormatException>(() => new BigNum(text));

    [Fact]
    public void Calculates()
    {
        // Taking 8 from 5 gives 3, the distance, and never a negative amount. Five million plus
        // 999 stays five million, and 999.9999996 carries over into the next unit.
        BigNum thousand = new(1000), million = new(1_000_000);
        (BigNum Result, BigNum Expected)[] cases =
        [
            (thousand + new BigNum(500), new(1.5, 1)),
            (thousand + 500f, new(1.5, 1)),
            (million * 5f + new BigNum(999), new(5, 2)),
            (new BigNum(999) + new BigNum(1), new(1, 1)),
            (new BigNum(5) - new BigNum(8), new(3, 0)),
            (new BigNum(8) - 5f, new(3, 0)),
            (thousand * 2.0 - new BigNum(500), new(1.5, 1)),
            (thousand / 4.0, new(250, 0)),
            (million - thousand * 999.5, new(500, 0)),
            (new BigNum(999.9999996, 0) * 1f, new(1, 1)),
        ];
        Assert.All(cases, one => Assert.Equal(one.Expected, one.Result));
        Assert.Equal(3_040_000, new BigNum(3.04, 2).ToDouble(), 3);
    }

    [Fact]
    public void Measures_one_amount_by_another()
    {
        BigNum few = new(500), many = new(2000), most = new(5, 2);
        // Amounts two units apart aren't divided exactly: five million by 3 gives the largest
        // float, and the reverse gives 0. Dividing by zero gives the largest float too, but zero
        // by zero is 0.
        Assert.Equal([4f, 0.25f, float.MaxValue, 0f, float.MaxValue, 0f],
            [many / few, few / many, most / new BigNum(3), new BigNum(3) / most, few / BigNum.Zero, BigNum.Zero / BigNum.Zero]);
    }

    [Fact]
    public void An_empty_purse_buys_nothing()
    {
        var purse = new BigNum(5000);
        var saved = JsonSerializer.Deserialize<BigNum>("""{"TempValue":0.0,"Unit":1}""");
        BigNum[] nothing = [purse - purse, purse * 0f, purse * -1f, purse / 0.0, purse * double.NaN, saved];
        Assert.All(nothing, zero =>
        {
            Assert.Equal(BigNum.Zero, zero);
            // Since the unit is compared first, a zero that kept unit 1, as in the saved text,
            // would count as more than 1.
            Assert.True(zero < new BigNum(1));
        });
    }

    [Fact]
    public void Orders_by_unit_first()
    {
        BigNum low = new(2, 0), high = new(2, 1), higher = new(3, 1);
        Assert.True(low < high && high < higher && higher > high && high >= low && high <= higher && low != high);
        Assert.False(low > high || higher <= high || high >= higher || high == higher);
    }

    [Fact]
    public void Survives_a_save()
    {
        var saved = JsonSerializer.Serialize(new BigNum(1500));
        // The property names are part of the save, so renaming them would break reading older
        // ones.
        Assert.Equal("""{"TempValue":1.5,"Unit":1}""", saved);
        Assert.Equal(new BigNum(1500), JsonSerializer.Deserialize<BigNum>(saved));
    }
}
