namespace Marvet.Services.Validation;

/// <summary>What an argument has to fulfil.</summary>
public interface IConstraint<in T>
{
    /// <summary>The error to throw, or null when the value is fine.</summary>
    Exception? Check(T value, string name);
}
