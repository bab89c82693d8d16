/*
 * Splits a row into words when it is built and hands them out front to back. Reading uses a word
 * up, so callers must ask in the order of the row and stop at Ends.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Halvorn.Engine.Audio.Recipes;

/// <summary>One line of a recipe, read word by word. Complaints name the file and the line.</summary>
public sealed partial class Line(string place, string text)
{
    /// <summary>
    /// What stands in quotes is one word and loses them: bell "a b" 3 gives bell, a b and 3.
    /// </summary>
    private readonly Queue<string> words = new(Words().Matches(text).Select(word => word.Value.Trim('"')));

    public bool Ends => words.Count == 0;

    public string Rest => string.Join(' ', Take());

    public string Word(string wanted) => words.TryDequeue(out var word) ? word : throw Wrong($"{wanted} is missing");

    public float Number(string wanted)
    {
        var word = Word(wanted);
        if (float.TryParse(word, CultureInfo.InvariantCulture, out var number)) return number;
        throw Wrong($"{wanted}: \"{word}\" is no number");
    }

    public T Read<T>(string wanted, Func<string, T> read)
    {
        var word = Word(wanted);
        // A reader refuses a word by throwing FormatException; the new one adds the place and what
        // was wanted.
        try { return read(word); }
        catch (FormatException) { throw Wrong($"{wanted}: cannot read \"{word}\""); }
    }

    public FormatException Wrong(string why) => new($"{place}: {why}");

    private IEnumerable<string> Take()
    {
        while (words.TryDequeue(out var word)) yield return word;
    }

    [GeneratedRegex("\"[^\"]*\"|\\S+")]
    private static partial Regex Words();
}
