namespace Halvorn.Core.Util;

/// <summary>What lists can do besides their own.</summary>
public static class ListExtensions
{
    public static void Swap<T>(this IList<T> list, int n, int m) => (list[n], list[m]) = (list[m], list[n]);
}
