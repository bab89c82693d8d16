namespace Marvet.Services.Validation;

/// <summary>The constraints by name.</summary>
public static class ValidatorExtensions
{
    public static Guard<T> AtLeast<T>(this Guard<T> guard, T limit) where T : IComparable<T> =>
        guard.Check(new AtLeastConstraint<T>(limit));

    public static Guard<T> NotNull<T>(this Guard<T> guard) where T : class? => guard.Check(new NotNullConstraint());
}
