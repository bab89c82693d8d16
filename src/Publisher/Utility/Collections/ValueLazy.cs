namespace Marvet.Files.Physical;

/// <summary>
/// A value that a factory makes when it is first read. Unlike <see cref="Lazy{T}"/> it takes no storage of its own, can begin with a
/// failure, and wraps what its factory fails with. Its state lives in the variable through which it is read.
/// </summary>
public struct ValueLazy<T>
{
    private readonly Func<T>? factory;
    private State state;
    private T? value;
    private Exception? exception;

    private ValueLazy(State state, Func<T>? factory = null, T? value = default, Exception? exception = null) =>
        (this.state, this.factory, this.value, this.exception) = (state, factory, value, exception);

    private enum State { Invalid, Waiting, Running, HasValue, HasException }

    /// <summary>False for one that was never made.</summary>
    public readonly bool IsValid => state != State.Invalid;

    public readonly bool IsValueCreated => state == State.HasValue;

    public T Value
    {
        get
        {
            if (state == State.Waiting) Compute();
            return state switch
            {
                State.HasValue => value!,
                State.HasException => throw new Exception("Exception occured in ValueLazy factory", exception),
                State.Running => throw new InvalidOperationException("Attempted to access ValueLazy Value from its own factory"),
                _ => throw new InvalidOperationException("Cannot get value from invalid ValueLazy"),
            };
        }
    }

    public static ValueLazy<T> FromResult(T value) => new(State.HasValue, value: value);
    public static ValueLazy<T> FromException(Exception error) => new(State.HasException, exception: error);
    public static ValueLazy<T> FromFactory(Func<T> factory) => new(State.Waiting, factory);

    private void Compute()
    {
        state = State.Running;
        try { (value, state) = (factory!(), State.HasValue); }
        catch (Exception error) { (exception, state) = (error, State.HasException); }
    }
}
