using System.Diagnostics.CodeAnalysis;

namespace Halvorn.Fennic.App.Lists;

/// <summary>The little that lists and sequences can't do by themselves.</summary>
public static class ListUtils
{
    /// <returns>False if it had one like it already.</returns>
    public static bool AddDistinct<T>(this ICollection<T> list, T newItem)
    {
        if (list.Contains(newItem)) return false;
        list.Add(newItem);
        return true;
    }

    /// <summary>For values, whose default can't be told from a find. Objects have <c>FirstOrDefault</c>.</summary>
    public static T? FirstOrNull<T>(this IEnumerable<T> enumerable, Func<T, bool>? condition = null) where T : struct =>
        (condition is null ? enumerable : enumerable.Where(condition)).Select(static item => (T?)item).FirstOrDefault();

    /// <returns>False if none fits, or there is no sequence.</returns>
    public static bool TryFind<T>(this IEnumerable<T>? source, Func<T, bool> condition, [MaybeNullWhen(false)] out T firstMatch)
    {
        using var matches = (source ?? []).Where(condition).GetEnumerator();
        var found = matches.MoveNext();
        firstMatch = found ? matches.Current : default;
        return found;
    }

    public static bool ContainsAny<T>(this IEnumerable<T> myList, IEnumerable<T> anotherList) => myList.Any(anotherList.Contains);
}
