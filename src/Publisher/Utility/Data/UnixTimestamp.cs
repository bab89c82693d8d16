/*
 * Wraps a count of seconds and converts it to and from the date and duration types of .NET. Nearly
 * all conversions pass through TimeSpan, which sets their range and cuts fractions of a second;
 * only the constructors take a number as it is. Comparison and text use the unsigned number.
 */
using System.Globalization;

namespace Marvet.Data;

/// <summary>
/// Whole seconds since the beginning of 1970. A date counts with its own clock reading, whatever its zone;
/// a date with an offset counts from the beginning of 1970 in local time.
/// </summary>
public readonly record struct UnixTimestamp(ulong Value) : IComparable<UnixTimestamp>, IComparable
{
    /// <summary>
    /// Has no kind, so DateTimeOffset takes it as local time, while subtracting it from a DateTime
    /// ignores zones.
    /// </summary>
    private static readonly DateTime UnixZero = new(1970, 1, 1);

    /// <summary>
    /// Keeps the bits of a negative number: -1 becomes 18446744073709551615.
    /// </summary>
    public UnixTimestamp(long value) : this(unchecked((ulong)value)) { }

    public static implicit operator TimeSpan(UnixTimestamp timestamp) => TimeSpan.FromSeconds((double)timestamp.Value);
    /// <summary>
    /// The result has an unspecified kind, which the conversion to DateTimeOffset below reads as
    /// local time.
    /// </summary>
    public static implicit operator DateTime(UnixTimestamp timestamp) => UnixZero + (TimeSpan)timestamp;
    public static implicit operator DateTimeOffset(UnixTimestamp timestamp) => new((DateTime)timestamp);

    /// <summary>
    /// The cast cuts towards zero: 1.9 seconds become 1.
    /// </summary>
    public static implicit operator UnixTimestamp(TimeSpan duration) => new((long)duration.TotalSeconds);
    public static implicit operator UnixTimestamp(DateTime time) => time - UnixZero;
    /// <summary>
    /// Subtracts instants, not clock readings. Where local time was an hour ahead of UTC at the
    /// beginning of 1970, midnight UTC of that day gives 3600.
    /// </summary>
    public static implicit operator UnixTimestamp(DateTimeOffset time) => time - new DateTimeOffset(UnixZero);
    /// <summary>
    /// The detour through TimeSpan throws an OverflowException for numbers beyond its range,
    /// roughly 922 billion seconds.
    /// </summary>
    public static implicit operator UnixTimestamp(long seconds) => TimeSpan.FromSeconds((double)seconds);
    public static implicit operator UnixTimestamp(ulong seconds) => TimeSpan.FromSeconds((double)seconds);

    public static bool operator <(UnixTimestamp left, UnixTimestamp right) => left.Value < right.Value;
    public static bool operator >(UnixTimestamp left, UnixTimestamp right) => left.Value > right.Value;
    public static bool operator <=(UnixTimestamp left, UnixTimestamp right) => left.Value <= right.Value;
    public static bool operator >=(UnixTimestamp left, UnixTimestamp right) => left.Value >= right.Value;

    public int CompareTo(UnixTimestamp other) => Value.CompareTo(other.Value);

    /// <summary>
    /// Any timestamp sorts after null. A boxed long is refused, since a type pattern doesn't apply
    /// the implicit conversions.
    /// </summary>
    public int CompareTo(object? obj) => obj switch
    {
        null => 1,
        UnixTimestamp other => CompareTo(other),
        _ => throw new ArgumentException("Object must be of type UnixTimestamp"),
    };

    /// <summary>
    /// Replaces the text a record would generate, with its type and property names, by the bare
    /// digits.
    /// </summary>
    public override string ToString() => Value.ToString(CultureInfo.InvariantCulture);
}
