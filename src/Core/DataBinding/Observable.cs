namespace Halvorn.Core.DataBinding;

/// <summary>A value that tells each time it is set, to whatever. Its own handlers can't set it meanwhile.</summary>
public class Observable<T>(T initialValue) : IObservable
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

    public virtual object? GetValue() => Value;

    public virtual void SetValue(object? value) => Value = (T)value!;
}
