namespace Halvorn.Core.DataBinding;

/// <summary>A value that tells each time it is set, to whatever. Its own handlers can't set it meanwhile.</summary>
public sealed class Observable<T>(T initialValue) : IObservable
{
    private T held = initialValue;
    private bool isSetting;

    public event Action? ValueChanged;

    public T Value
    {
        get => held;
        set
        {
            if (isSetting) return;
            isSetting = true;
            try
            {
                held = value;
                ValueChanged?.Invoke();
            }
            finally { isSetting = false; }
        }
    }

    public static implicit operator T(Observable<T> observable) => observable.Value;

    public object? GetValue() => Value;

    public void SetValue(object? value) => Value = (T)value!;
}
