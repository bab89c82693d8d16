namespace Marvet.Data;

/// <summary>The one value of what has nothing to tell, such as the key of a cache that holds a single thing. In JSON an empty object.</summary>
public readonly record struct Unit
{
    public static Unit Value => default;
}
