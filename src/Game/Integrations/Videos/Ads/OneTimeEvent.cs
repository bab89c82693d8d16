/*
 * Remembers that something has happened, so that early and late listeners are treated alike. The
 * variants with values wrap the plain one and only add what is handed over.
 */
namespace Halvorn.Fennic.Integrations.Videos.Ads;

/// <summary>Happens once. Who begins to listen afterwards is called at once, so nobody misses it.</summary>
public class OneTimeEvent
{
    private Action? listeners;
    private bool hasBeenInvoked;

    public void Add(Action? listener)
    {
        if (hasBeenInvoked) listener?.Invoke();
        else listeners += listener;
    }

    /// <summary>
    /// The list is emptied and the flag set before anyone is called, so a listener that adds
    /// another has it called at once, and a second Invoke reaches nobody.
    /// </summary>
    public void Invoke()
    {
        (var called, listeners, hasBeenInvoked) = (listeners, null, true);
        called?.Invoke();
    }

    /// <summary>Those who wait are not called.</summary>
    public void Clear() => listeners = null;
}

/// <inheritdoc cref="OneTimeEvent"/>
public class OneTimeEvent<T>
{
    private readonly OneTimeEvent latch = new();
    private T value = default!;

    /// <summary>
    /// The value is read when the listener is called, not when it is added, so Invoke has to store
    /// it first.
    /// </summary>
    public void Add(Action<T>? listener) => latch.Add(() => listener?.Invoke(value));

    public void Invoke(T value)
    {
        this.value = value;
        latch.Invoke();
    }

    public void Clear() => latch.Clear();
}

/// <inheritdoc cref="OneTimeEvent"/>
public class OneTimeEvent<T1, T2>
{
    private readonly OneTimeEvent<(T1 First, T2 Second)> latch = new();

    public void Add(Action<T1, T2>? listener) => latch.Add(values => listener?.Invoke(values.First, values.Second));

    public void Invoke(T1 first, T2 second) => latch.Invoke((first, second));

    public void Clear() => latch.Clear();
}
