/*
 * Compares and hashes the canonical characters of paths, so that equal spellings land on one
 * dictionary key; case counts, and a path that Canonicalize rejects throws.
 */
namespace Marvet.FileProvider.Common;

/// <summary>Takes all spellings of a path for the same, without making a text of any.</summary>
public sealed class FilepathComparer : IEqualityComparer<string>
{
    private const int Usual = 256;

    public static readonly FilepathComparer Instance = new();

    private FilepathComparer() { }

    public bool Equals(string? x, string? y)
    {
        if (x is null || y is null) return x == y;
        // Each form may need one character more than its path. For "a/b" and "\a\b" that is 4 + 5
        // = 9, the second starting at 4.
        Span<char> buffer = x.Length + y.Length + 2 <= Usual ? stackalloc char[Usual] : new char[x.Length + y.Length + 2];
        var other = buffer[(x.Length + 1)..];
        return buffer[..FilepathUtility.Canonicalize(x, buffer)].SequenceEqual(other[..FilepathUtility.Canonicalize(y, other)]);
    }

    public int GetHashCode(string obj)
    {
        Span<char> buffer = obj.Length < Usual ? stackalloc char[Usual] : new char[obj.Length + 1];
        return string.GetHashCode(buffer[..FilepathUtility.Canonicalize(obj, buffer)]);
    }
}
