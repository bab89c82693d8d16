namespace Marvet.Services.Validation;

/// <summary>Holds a value against constraints, one after the other.</summary>
public interface IValidator<T>
{
    /// <summary>Throws what the constraint has against the value; otherwise the next check can follow.</summary>
    IValidator<T> Check<TConstraint>(TConstraint constraint) where TConstraint : IConstraint<T>;
}
