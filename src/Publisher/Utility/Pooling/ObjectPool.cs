using System.Diagnostics.CodeAnalysis;

namespace Marvet.Pooling;

/// <summary>Keeps things for another use. The one released last is handed out first.</summary>
public abstract class ObjectPool<T>
{
    private readonly Stack<T> stack = [];

    public virtual T Get() => stack.TryPop(out var element) ? element : CreateInstance();

    /// <summary>Never makes a new one.</summary>
    public virtual bool TryGet([MaybeNullWhen(false)] out T value) => stack.TryPop(out value);

    protected abstract T CreateInstance();

    public virtual void Release(T element) => stack.Push(element);

    /// <summary>The element goes back when the handle is disposed.</summary>
    public PooledObjectHandle GetAuto(out T element)
    {
        element = Get();
        return CreateHandle(element);
    }

    protected PooledObjectHandle CreateHandle(T element) => new(this, element);

    /// <summary>Gives a borrowed element back. Keep it in one place: a copy would give it back again.</summary>
    public struct PooledObjectHandle : IDisposable
    {
        private readonly ObjectPool<T>? pool;
        private readonly T element;
        private bool disposed;

        internal PooledObjectHandle(ObjectPool<T> pool, T element) => (this.pool, this.element) = (pool, element);

        public void Dispose()
        {
            if (disposed) return;
            disposed = true;
            pool?.Release(element);
        }
    }
}
