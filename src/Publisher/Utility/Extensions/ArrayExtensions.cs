namespace Marvet.Extensions;

/// <summary>Filling arrays and walking through them. Each operation gives its array back.</summary>
public static class ArrayExtensions
{
    public static T[] ForEach<T>(this T[] array, Action<T> action)
    {
        foreach (var element in array) action(element);
        return array;
    }

    public static T[] ForEach<T>(this T[] array, Action<T, int> action)
    {
        for (var i = 0; i < array.Length; i++) action(array[i], i);
        return array;
    }

    /// <summary>Puts a new element at every place.</summary>
    public static T[] InitializeDefault<T>(this T[] array) where T : new() => array.InitializeValue(static () => new T());

    /// <inheritdoc cref="InitializeDefault{T}(T[])"/>
    public static T[,] InitializeDefault<T>(this T[,] array) where T : new() => array.InitializeValue(static () => new T());

    public static T[] InitializeValue<T>(this T[] array, Func<T> assignment)
    {
        for (var i = 0; i < array.Length; i++) array[i] = assignment();
        return array;
    }

    public static T[,] InitializeValue<T>(this T[,] array, Func<T> assignment)
    {
        for (var row = 0; row < array.GetLength(0); row++)
            for (var column = 0; column < array.GetLength(1); column++) array[row, column] = assignment();
        return array;
    }
}
