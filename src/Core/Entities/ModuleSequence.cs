using System.Collections;

namespace Halvorn.Core.Entities;

/// <summary>
/// The modules of one kind, found while it is gone through. Modules that join meanwhile don't come up. Neither a loop over it nor a question
/// needs memory.
/// </summary>
public readonly struct ModuleSequence<T> : IEnumerable<T> where T : class
{
    private readonly List<object> modules;

    internal ModuleSequence(List<object> modules) => this.modules = modules;

    public bool Any(Func<T, bool> condition)
    {
        foreach (var module in this)
            if (condition(module)) return true;
        return false;
    }

    public Enumerator GetEnumerator() => new(modules);
    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Enumerator : IEnumerator<T>
    {
        private readonly List<object> modules;
        private readonly int count;
        private int next;

        internal Enumerator(List<object> modules) => (this.modules, count) = (modules, modules.Count);

        public T Current { get; private set; } = null!;
        readonly object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            while (next < count)
            {
                if (modules[next++] is not T module) continue;
                Current = module;
                return true;
            }
            return false;
        }

        readonly void IEnumerator.Reset() => throw new NotSupportedException();
        readonly void IDisposable.Dispose() { }
    }
}
