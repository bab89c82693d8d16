namespace Halvorn.Fennic.Debug.Pages.Memory;

/// <summary>Something in memory, as a dump lists it: the largest first.</summary>
/// <param name="TypeName">Of its class.</param>
/// <param name="Id">The same for as long as it is there.</param>
/// <param name="Size">In bytes.</param>
public sealed record MemoryDataSet(MemoryDataType Type, string Name, string TypeName, int Id, long Size) : IComparable
{
    public int CompareTo(object? other) => other is not MemoryDataSet that ? GetHashCode().CompareTo(other?.GetHashCode() ?? 0)
        : Size != that.Size ? that.Size.CompareTo(Size)
        : string.Compare(that.Name, Name, StringComparison.CurrentCulture);
}
