using System.Globalization;

namespace Halvorn.Fennic.Server.Features.Parks;

/// <summary>
/// A park drawn with letters, one for each cell, north at the top. Above the drawing stands what each letter means, "T deco_tree_oak" or
/// "B deco_bench_wood 90" for something turned by 90 degrees, "= ground_harbour 0 terrain_sand" for something with a terrain under it; a
/// blank means nothing. A thing fills all cells that it covers with its letter. The drawing's lower left cell is the one named by "at". "T
/// {tree}" is whatever the reader of the plan puts there.
/// </summary>
internal sealed class ParkPlan
{
    private readonly Dictionary<char, (string Template, int Rotation, string? Under)> meaning = [];
    private readonly List<string> rows;
    private (int X, int Y) corner;
    private readonly string name;

    public ParkPlan(string file, IReadOnlyDictionary<string, string>? choice = null)
    {
        name = Path.GetFileName(file);
        var lines = File.ReadAllLines(file);
        var drawing = lines.IndexOf("");
        for (var i = 0; i < drawing; i++)
        {
            if (lines[i].StartsWith('#')) continue;
            try { Explain(lines[i].Split(' '), choice); }
            catch (Exception error) when (error is FormatException or ArgumentException or InvalidOperationException
                or IndexOutOfRangeException or KeyNotFoundException)
            {
                throw new InvalidDataException($"{name}({i + 1}): \"{lines[i]}\" explains no letter.", error);
            }
        }
        rows = lines.Skip(drawing + 1).Where(line => !line.StartsWith('#')).Reverse().ToList();
    }

    /// <summary>Everything in the plan, from the lower left on.</summary>
    /// <param name="sizeOf">The cells that a thing covers unturned; none for what is painted cell by cell.</param>
    public IEnumerable<(string Template, int X, int Y, int Rotation)> Read(Func<string, (int Width, int Height)?> sizeOf)
    {
        var seen = new HashSet<(int, int)>();
        for (var y = 0; y < rows.Count; y++)
        for (var x = 0; x < rows[y].Length; x++)
        {
            var letter = rows[y][x];
            if (letter == ' ' || !seen.Add((x, y))) continue;
            if (!meaning.TryGetValue(letter, out var thing)) throw Fault($"nobody says what \"{letter}\" means", x, y);
            var (width, height) = sizeOf(thing.Template) ?? (1, 1);
            if (thing.Rotation % 180 != 0) (width, height) = (height, width);
            for (var down = 0; down < height; down++)
            for (var across = 0; across < width; across++)
            {
                if (At(x + across, y + down) != letter) throw Fault($"{thing.Template} covers {width} x {height} cells", x, y);
                seen.Add((x + across, y + down));
                if (thing.Under is { } terrain) yield return (terrain, corner.X + x + across, corner.Y + y + down, 0);
            }
            yield return (thing.Template, corner.X + x, corner.Y + y, thing.Rotation);
        }
    }

    private void Explain(string[] words, IReadOnlyDictionary<string, string>? choice)
    {
        if (words[0] == "at")
        {
            corner = (Number(words[1]), Number(words[2]));
            return;
        }
        var thing = words[1].StartsWith('{') ? choice![words[1].Trim('{', '}')] : words[1];
        meaning.Add(words[0].Single(), (thing, words is [_, _, var turn, ..] ? Number(turn) : 0, words.ElementAtOrDefault(3)));
    }

    private char At(int x, int y) => y < rows.Count && x < rows[y].Length ? rows[y][x] : ' ';

    private InvalidDataException Fault(string text, int x, int y) => new($"{name}, cell {corner.X + x} {corner.Y + y}: {text}.");

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
