namespace Marvet.Data;

/// <summary>An object with the text by which it is found.</summary>
public class StringObjectPair<T>
{
    public T? Obj { get; set; }
    public string? Key { get; set; }
}
