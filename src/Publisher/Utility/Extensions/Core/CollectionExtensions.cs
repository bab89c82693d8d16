namespace Marvet.Core.Extensions;

/// <summary>Questions to collections.</summary>
public static class CollectionExtensions
{
    public static bool IsEmpty<T>(this IReadOnlyCollection<T> collection) => collection.Count == 0;
}
