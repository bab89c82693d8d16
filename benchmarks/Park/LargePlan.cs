namespace Halvorn.Benchmarks.Park;

/// <summary>Writes the plan of a main park in which so many things stand: paths, enclosures, trees, and flowers in between.</summary>
internal static class LargePlan
{
    private const int Width = 200;

    private static readonly (char Letter, string Template, int Size, int Share)[] Things =
    [
        ('=', "ground_gravel", 4, 10), ('E', "enclosure_grass_small", 8, 1), ('L', "building_store_drink_small", 4, 1),
        ('O', "deco_tree_oak", 3, 8), ('B', "deco_tree_birch", 2, 10), ('f', "deco_flower_daisy", 1, 40), ('t', "deco_flower_tulip", 1, 30),
    ];

    public static void Write(string file, int count)
    {
        var rows = new List<char[]>();
        int x = 0, y = 0;
        foreach (var (letter, _, size, share) in Things)
        {
            // Each sort has rows of its own, and no two of them touch.
            (x, y) = (0, rows.Count);
            for (var i = count * share / 100; i > 0; i--)
            {
                if (x + size >= Width) (x, y) = (0, rows.Count);
                while (rows.Count <= y + size) rows.Add([.. Enumerable.Repeat(' ', Width)]);
                for (var cell = 0; cell < size * size; cell++) rows[y + cell / size][x + cell % size] = letter;
                x += size + 1;
            }
        }
        rows.Reverse();
        var meaning = Things.Select(thing => $"{thing.Letter} {thing.Template}");
        File.WriteAllLines(file, ["at 0 20", .. meaning, "", .. rows.Select(row => new string(row))]);
    }
}
