using Marvet.Services.Validation;

namespace Marvet.FileProvider.Common;

/// <summary>
/// One form for all spellings of a path: a slash before each segment, nothing after the last. The root is empty, and relative paths
/// begin there.
/// </summary>
public static class FilepathUtility
{
    public static string Canonicalize(string str)
    {
        Guard.That(str, nameof(str)).NotNull();
        Span<char> result = new char[str.Length + 1];
        return result[..Canonicalize(str, result)].ToString();
    }

    /// <param name="result">Has to hold a character more than the path.</param>
    /// <returns>How many characters it holds now.</returns>
    public static int Canonicalize(ReadOnlySpan<char> str, Span<char> result)
    {
        Guard.That(result.Length, "result.Length").AtLeast(str.Length + 1);
        if (str is ['/' or '\\', ..]) str = str[1..];
        if (str.IsEmpty) return 0;
        if (str is [.., '/' or '\\']) str = str[..^1];

        var length = 0;
        foreach (var range in str.SplitAny('/', '\\'))
        {
            switch (str[range])
            {
                case []: throw new ArgumentException("Path contained an empty path segment");
                case ".": break;
                case "..":
                    if (length == 0) throw new ArgumentException("Path attempted to backtrack out of root directory");
                    length = result[..length].LastIndexOf('/');
                    break;
                case var segment:
                    result[length++] = '/';
                    segment.CopyTo(result[length..]);
                    length += segment.Length;
                    break;
            }
        }
        return length;
    }
}
