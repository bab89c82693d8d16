namespace Marvet.Services.Validation;

/// <summary>The constraints by name. A guard has forms of its own, so that it isn't boxed.</summary>
public static class ValidatorExtensions
{
    public static Guard<T> AtLeast<T>(this Guard<T> guard, T limit) where T : IComparable<T> =>
        guard.Check(new AtLeastConstraint<T>(limit));

    public static Guard<T> NotNull<T>(this Guard<T> guard) where T : class? => guard.Check(new NotNullConstraint());

    public static IValidator<T> AtLeast<T>(this IValidator<T> validator, T limit) where T : IComparable<T> =>
        validator.Check(new AtLeastConstraint<T>(limit));

    public static IValidator<T> NotNull<T>(this IValidator<T> validator) where T : class? => validator.Check(new NotNullConstraint());
}
