namespace Marvet.Data;

/// <summary>The one value of what has nothing to tell, like the key to the only thing in a cache. In JSON an empty object.</summary>
public readonly record struct Unit
{
    public static Unit Value => default;
}
