/*
 * Returns an error for null; since IConstraint is contravariant, it serves any reference type.
 */
namespace Marvet.Services.Validation;

/// <summary>Refuses null.</summary>
public readonly record struct NotNullConstraint : IConstraint<object?>
{
    public Exception? Check(object? value, string name) => value is null ? new ArgumentNullException(name) : null;
}
