/*
 * Tests a value against a lower bound and returns the error for the caller to throw.
 */
using System.Globalization;

namespace Marvet.Services.Validation;

/// <summary>Refuses what is below a limit.</summary>
public readonly record struct AtLeastConstraint<T>(T Limit) : IConstraint<T> where T : IComparable<T>
{
    /// <summary>
    /// The limit itself passes: 1 against 1 compares as 0.
    /// </summary>
    public Exception? Check(T value, string name) => Limit.CompareTo(value) < 1
        ? null
        : new ArgumentOutOfRangeException(name, value, string.Create(CultureInfo.InvariantCulture, $"Value must be at least {Limit}"));
}
