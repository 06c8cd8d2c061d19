namespace BrassKey.Game.Frame.Numbers;

/// <summary>
/// An amount of coins: a mantissa and a power of 1000, never negative. Amounts compare by unit first, which is right
/// only in normal form: a mantissa from 1 up to 1000, and unit 0 for whatever is smaller.
/// </summary>
public struct BigNum : IEquatable<BigNum>
{
    private const int Step = 1000;

    private double tempValue;
    private int unit;

    /// <summary>Takes both as they are; the caller answers for the normal form.</summary>
    public BigNum(double tempV, int tempU)
    {
        tempValue = tempV;
        unit = tempU;
    }

    public BigNum(int value)
        : this(value, 0) => FixValue();

    /// <param name="value">Decimal digits; of a long row only the leading ones count, down to the third behind the unit.</param>
    public BigNum(string? value)
    {
        if (string.IsNullOrEmpty(value)) return;
        if (value.Length > 3)
        {
            if (value.AsSpan().ContainsAnyExceptInRange('0', '9')) throw new FormatException($"\"{value}\" is not a row of digits.");
            unit = (value.Length - 1) / 3;
            var whole = value.Length - (unit * 3);
            value = $"{value[..whole]}.{value[whole..(whole + 3)]}";
        }

        tempValue = double.Parse(value, NumberStyles.AllowDecimalPoint | NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);
        FixValue();
    }

    public static BigNum Zero => default;

    // Saves hold these two, in this order.
    public double TempValue
    {
        readonly get => tempValue;
        set
        {
            tempValue = value;
            FixValue();
        }
    }

    public int Unit
    {
        readonly get => unit;
        // Older saves may hold "0K".
        set => unit = tempValue > 0 ? Math.Max(0, value) : 0;
    }

    public static explicit operator BigNum(int value) => new(value);

    public static bool operator ==(BigNum a, BigNum b) => a.unit == b.unit && a.tempValue == b.tempValue;

    public static bool operator !=(BigNum a, BigNum b) => !(a == b);

    public static bool operator <(BigNum a, BigNum b) => a.unit != b.unit ? a.unit < b.unit : a.tempValue < b.tempValue;

    public static bool operator <=(BigNum a, BigNum b) => a.unit != b.unit ? a.unit < b.unit : a.tempValue <= b.tempValue;

    public static bool operator >(BigNum a, BigNum b) => b < a;

    public static bool operator >=(BigNum a, BigNum b) => b <= a;

    public static BigNum operator +(BigNum a, BigNum b)
    {
        var (high, low) = a.unit >= b.unit ? (a, b) : (b, a);
        return Normal(high.tempValue + low.MantissaAt(high.unit), high.unit);
    }

    /// <summary>The distance between the two, whichever is larger: who spends must check first.</summary>
    public static BigNum operator -(BigNum a, BigNum b)
    {
        var (high, low) = a > b ? (a, b) : (b, a);
        return Normal(high.tempValue - low.MantissaAt(high.unit), high.unit);
    }

    public static BigNum operator +(BigNum a, float b) => a + new BigNum(b, 0);

    public static BigNum operator -(BigNum a, float b) => a - new BigNum(b, 0);

    public static BigNum operator *(BigNum a, float factor) => a * (double)factor;

    public static BigNum operator *(BigNum a, double factor) => Normal(a.tempValue * factor, a.unit);

    public static BigNum operator /(BigNum a, float divisor) => a / (double)divisor;

    public static BigNum operator /(BigNum a, double divisor) => Normal(a.tempValue / divisor, a.unit);

    /// <summary>How many times <paramref name="b"/> goes into <paramref name="a"/>; beyond all measure gives the largest number.</summary>
    public static float operator /(BigNum a, BigNum b)
    {
        if (b.tempValue == 0) return a.tempValue > 0 ? float.MaxValue : 0;
        return (a.unit - b.unit) switch
        {
            0 => (float)(a.tempValue / b.tempValue),
            1 => (float)(a.tempValue / (b.tempValue / Step)),
            -1 => (float)(a.tempValue / Step / b.tempValue),
            > 0 => float.MaxValue,
            _ => 0,
        };
    }

    public readonly double ToDouble() => tempValue * Math.Pow(Step, unit);

    public void Clear() => this = Zero;

    /// <summary>Brings the amount into normal form.</summary>
    public void FixValue()
    {
        unit = Math.Max(0, unit);
        if (!double.IsFinite(tempValue)) tempValue = 0;
        while (tempValue >= Step) Shift(1);
        while (tempValue is > 0 and < 1 && unit > 0) Shift(-1);
        tempValue = Math.Round(tempValue, 6, MidpointRounding.ToEven);
        if (tempValue >= Step) Shift(1);

        // Nothing is nothing in every unit: "0K" would count as more than 999 coins.
        if (tempValue <= 0) this = Zero;
    }

    /// <summary>How many decimals are written.</summary>
    private readonly int Decimals => tempValue switch { >= 100 => 0, >= 10 => 1, _ => 2 };

    public override readonly string ToString()
    {
        var rounded = Math.Round(tempValue, Decimals, MidpointRounding.ToEven);
        return rounded.ToString(CultureInfo.CurrentCulture) + BigNumUnit.I[unit];
    }

    /// <summary>
    /// The amount as somebody's own: never more than there is, or a price that reads the same would still be too high. Parts of a
    /// coin are left out, for nobody can spend them.
    /// </summary>
    public readonly string ToOwnedString()
    {
        var scale = Math.Pow(10, unit == 0 ? 0 : Decimals);
        // What is stored has six decimals, and may lie a hair below them.
        return new BigNum(Math.Floor(Math.Round(tempValue * scale, 4)) / scale, unit).ToString();
    }

    public readonly bool Equals(BigNum other) => this == other;

    public override readonly bool Equals(object? obj) => obj is BigNum other && this == other;

    public override readonly int GetHashCode() => HashCode.Combine(tempValue, unit);

    private static BigNum Normal(double mantissa, int unit)
    {
        var number = new BigNum(mantissa, unit);
        number.FixValue();
        return number;
    }

    /// <summary>The mantissa counted in a unit that is not lower; two units up the amount is too small to matter.</summary>
    private readonly double MantissaAt(int higher) => (higher - unit) switch
    {
        0 => tempValue,
        1 => tempValue / Step,
        _ => 0,
    };

    private void Shift(int units)
    {
        tempValue = units > 0 ? tempValue / Step : tempValue * Step;
        unit += units;
    }
}
