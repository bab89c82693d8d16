namespace Halvorn.Core.Entities;

/// <summary>Counts the objects of a class that the garbage collector hasn't taken yet, for whoever looks for leaks.</summary>
public abstract class InstanceCounted<TSelf>
{
    public static int InstanceCount;

    protected InstanceCounted() => Interlocked.Increment(ref InstanceCount);

    ~InstanceCounted() => Interlocked.Decrement(ref InstanceCount);
}
