namespace Marvet.Services.Validation;

/// <summary>Begins to check an argument: <c>Guard.That(count, nameof(count)).AtLeast(1)</c>.</summary>
public static class Guard
{
    public static Guard<T> That<T>(T value, string name) =>
        new(value, name ?? throw new ArgumentNullException(nameof(name), "Guard value name must not be null"));
}

/// <summary>An argument under check. The first constraint that it breaks is thrown; until then nothing is allocated.</summary>
public readonly struct Guard<T> : IValidator<T>
{
    private readonly T value;
    private readonly string name;

    internal Guard(T value, string name) => (this.value, this.name) = (value, name);

    public Guard<T> Check<TConstraint>(TConstraint constraint) where TConstraint : IConstraint<T> =>
        constraint.Check(value, name) is { } error ? throw error : this;

    IValidator<T> IValidator<T>.Check<TConstraint>(TConstraint constraint) => Check(constraint);
}
