namespace Halvorn.Core.DataBinding;

/// <summary>A value that tells when it is set, for those who don't know its type.</summary>
public interface IObservable
{
    event Action? ValueChanged;

    object? GetValue();

    void SetValue(object? value);
}
