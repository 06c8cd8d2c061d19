/*
 * Pins down the edge cases of CommonUtil and Interval: tolerance, ties, hashes, sorting,
 * remainders and short number texts. The tests share no state, and the expected values also fix
 * choices that callers could notice, such as which of two equal items is returned.
 */
using BrassKey.Tools.Collections;

namespace BrassKey.Tools.Tests.Collections;

public class CommonUtilTests
{
    /// <summary>
    /// The tolerance itself still counts as equal. Infinities need a direct comparison, since
    /// infinity minus infinity is NaN. The float overload is more generous and accepts a difference
    /// of about 9e-7.
    /// </summary>
    [Theory]
    [InlineData(0, 1e-9, true)]
    [InlineData(0, 2e-9, false)]
    [InlineData(double.NaN, double.NaN, false)]
    [InlineData(double.PositiveInfinity, double.PositiveInfinity, true)]
    [InlineData(double.PositiveInfinity, double.NegativeInfinity, false)]
    [InlineData(double.PositiveInfinity, 1, false)]
    public void Numbers_are_equal_within_the_tolerance(double a, double b, bool equal)
    {
        Assert.Equal(equal, CommonUtil.Equals(a, b));
        Assert.True(CommonUtil.Equals(1f, 1.0000009f));
    }

    [Fact]
    public void Ties_and_hashes_follow_their_order()
    {
        // Three separate strings with equal text, so that Assert.Same can tell which one was
        // returned. Given as separate arguments the last wins a tie; from a collection, Max
        // returns the first here and Min the second of three.
        string a = new('x', 1), b = new('x', 1), c = new('x', 1);
        Assert.Same(b, CommonUtil.Max(a, b));
        Assert.Same(b, CommonUtil.Min(a, b));
        Assert.Same(c, CommonUtil.Max(a, b, c));
        Assert.Same(a, CommonUtil.Max([a, b]));
        Assert.Same(b, CommonUtil.Min([a, b, c]));
        Assert.Equal(1, CommonUtil.Min([3, 2, 1, 4]));
        Assert.StartsWith("Values cannot be null or empty.", Assert.Throws<ArgumentException>("values", () => CommonUtil.Max<int>([])).Message);
        Assert.StartsWith("All items must not be null.", Assert.Throws<ArgumentNullException>("values", () => CommonUtil.Min([a, null!])).Message);

        // The constant is above int.MaxValue, so it needs the unchecked cast, which wraps it to a
        // negative number.
        Assert.Equal(unchecked((int)2166136261), CommonUtil.HashCode(Array.Empty<int>()));
        Assert.Equal(CommonUtil.HashCode(5, 7), CommonUtil.HashCode([5, 7]));
        Assert.Equal(CommonUtil.HashCode(5, 7, 1, 2), CommonUtil.HashCode(new List<int> { 5, 7, 1, 2 }));
        // A null item counts as NullHashCode instead of being skipped or failing.
        Assert.Equal(CommonUtil.HashCode(1, CommonUtil.NullHashCode), CommonUtil.HashCode([(object)1, null]));
        Assert.NotEqual(CommonUtil.HashCode(5, 7), CommonUtil.HashCode(7, 5));
    }

    [Fact]
    public void An_array_may_hold_a_narrower_type_than_it_says()
    {
        // The array is really a Penny[]. Making a Span<Coin> of it would throw an
        // ArrayTypeMismatchException, so Max and Min have to do without one.
        Coin[] purse = new Penny[] { new(3), new(9), new(1) };
        Assert.Equal((9, 1), (CommonUtil.Max(purse).Year, CommonUtil.Min(purse).Year));
    }

    [Fact]
    public void Every_order_of_variables_is_sorted()
    {
        // Each code is read as five digits in base 5, so 5^5 = 3125 codes give every combination,
        // ties included. Code 7, for example, becomes [2, 1, 0, 0, 0].
        for (var code = 0; code < 3125; code++)
        {
            int[] v = [code % 5, code / 5 % 5, code / 25 % 5, code / 125 % 5, code / 625];
            // Copies, because the sorting writes through the references and v is still needed for
            // the expected order.
            int[] five = [.. v], four = [.. v[..4]], three = [.. v[..3]];
            CommonUtil.Sort(ref five[0], ref five[1], ref five[2], ref five[3], ref five[4]);
            CommonUtil.SortDescending(ref four[0], ref four[1], ref four[2], ref four[3]);
            CommonUtil.Sort(ref three[0], ref three[1], ref three[2]);
            Assert.Equal(v.Order(), five);
            Assert.Equal(v[..4].OrderDescending(), four);
            Assert.Equal(v[..3].Order(), three);
        }
    }

    /// <summary>
    /// C#'s own -7 % 3 is -1; adding the modulus once gives 2.
    /// </summary>
    [Theory]
    [InlineData(-7, 3, 2)]
    [InlineData(7, 3, 1)]
    [InlineData(0, 5, 0)]
    public void The_remainder_is_never_negative(int x, int m, int expected) => Assert.Equal(expected, CommonUtil.Mod(x, m));

    /// <summary>
    /// From 1000 on, one rounded digit is left: 45678 is 4.5678e4 and becomes 5e4. long.MinValue is
    /// here because its absolute value doesn't fit into a long.
    /// </summary>
    [Theory]
    [InlineData(999, "999")]
    [InlineData(1000, "1e3")]
    [InlineData(12345, "1e4")]
    [InlineData(-45678, "-5e4")]
    [InlineData(long.MinValue, "-9e18")]
    public void Whole_numbers_are_written_shortly(long number, string text) => Assert.Equal(text, CommonUtil.NumberString(number));

    /// <summary>
    /// The form is chosen before rounding: 999.99999 is below 1000, so it gets no exponent although
    /// it rounds to 1000. At most four decimals are kept.
    /// </summary>
    [Theory]
    [InlineData(999.99999, "1000")]
    [InlineData(1234.5, "1.2345e3")]
    [InlineData(12345.678, "1.2346e4")]
    [InlineData(3.14159, "3.1416")]
    [InlineData(2, "2")]
    public void Decimals_are_written_shortly(double number, string text) => Assert.Equal(text, CommonUtil.NumberString(number));

    [Fact]
    public void An_interval_contains_its_ends()
    {
        var interval = new Interval<float>(2, 3);
        Assert.True(new Interval<int>(2, 2).Contains(2));
        Assert.Equal([false, true, true, false], new[] { 1.9f, 2, 3, 3.1f }.Select(interval.Contains));
        // The operators ask whether the whole interval lies on one side of the value, so a value
        // equal to an end is neither below nor above it.
        Assert.True(interval < 4 && interval > 1 && 1 < interval && 4 > interval);
        Assert.False(interval < 3 || interval > 2 || 2 < interval || 3 > interval);
        Assert.StartsWith("Max needs to be larger or equal than min.", Assert.Throws<ArgumentException>("max", () => new Interval<int>(3, 2)).Message);
    }

    private class Coin(int year) : IComparable<Coin>
    {
        public int Year => year;

        /// <summary>
        /// A missing coin gives a null year, and int.CompareTo ranks any number above null.
        /// </summary>
        public int CompareTo(Coin? other) => Year.CompareTo(other?.Year);
    }

    private sealed class Penny(int year) : Coin(year);
}
