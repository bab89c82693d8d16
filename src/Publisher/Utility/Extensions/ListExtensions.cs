using System.Diagnostics.CodeAnalysis;
using Marvet.Core.Extensions;

namespace Marvet.Extensions;

/// <summary>Chance, filling and turning round of lists.</summary>
public static class ListExtensions
{
    public static void Shuffle<T>(this IList<T> list)
    {
        for (var left = list.Count; left >= 2; left--) list.Swap(Dice.Shared.Next(left), left - 1);
    }

    public static void ShuffleGlobal<T>(this IList<T> list) => list.Shuffle();

    public static List<T> ShuffledGlobal<T>(this IList<T> list)
    {
        var shuffled = new List<T>(list);
        shuffled.ShuffleGlobal();
        return shuffled;
    }

    public static T GetRandom<T>(this IList<T> list) => list[Dice.Shared.Next(list.Count)];
    public static T GetRandom<T>(this IEnumerable<T> source) => Listed(source).GetRandom();
    public static T? GetRandomOrDefault<T>(this IList<T> list) => list.Count == 0 ? default : list.GetRandom();
    public static T? GetRandomOrDefault<T>(this IEnumerable<T> source) => Listed(source).GetRandomOrDefault();
    public static T? GetRandomOrNull<T>(this IList<T> list) where T : class => list.Count == 0 ? null : list.GetRandom();

    public static T GetRandomOrDefault<T>(this IList<T> list, T defaultValue) where T : struct =>
        list.Count == 0 ? defaultValue : list.GetRandom();

    public static IList<T>? NullIfEmpty<T>(this IList<T>? list) => list is null or { Count: 0 } ? null : list;

    /// <summary>Puts a new element at every place that there is.</summary>
    public static IList<T> Initialize<T>(this IList<T> list) where T : new() => list.Initialize(static _ => new T());

    public static IList<T> Initialize<T>(this IList<T> list, Func<int, T> assignment)
    {
        for (var i = 0; i < list.Count; i++) list[i] = assignment(i);
        return list;
    }

    /// <summary>The action may change the list.</summary>
    public static IList<T> ForEach<T>(this IList<T> list, Action<T, int> action)
    {
        for (var i = 0; i < list.Count; i++) action(list[i], i);
        return list;
    }

    public static bool TryGet<T>(this IReadOnlyList<T> list, int index, [MaybeNullWhen(false)] out T element)
    {
        ArgumentNullException.ThrowIfNull(list);
        var found = index >= 0 && index < list.Count;
        element = found ? list[index] : default;
        return found;
    }

    public static void Reverse<T>(this IList<T> list)
    {
        ArgumentNullException.ThrowIfNull(list);
        list.Reverse(0, list.Count);
    }

    public static void Reverse<T>(this IList<T> list, int start, int count)
    {
        ArgumentNullException.ThrowIfNull(list);
        if (list.IsReadOnly) throw new NotSupportedException("The list is read-only and cannot be reversed.");
        if (start < 0 || start >= list.Count)
            throw new ArgumentOutOfRangeException(nameof(start), "Start index is outside the boundaries of the list.");
        if (count < 0 || list.Count - start < count)
            throw new ArgumentOutOfRangeException(nameof(count), "Count is outside the boundaries of the list.");
        for (var i = 0; i < count / 2; i++) list.Swap(start + i, start + count - 1 - i);
    }

    private static IList<T> Listed<T>(IEnumerable<T> source) => source as IList<T> ?? [.. source];
}
