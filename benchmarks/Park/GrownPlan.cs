namespace Halvorn.Benchmarks.Park;

/// <summary>
/// Writes the plan of a park that has grown for months: the first one, and beyond it streets with a lot between each four of them. Some
/// lots are left to the animals; the others are gardens with a store.
/// </summary>
internal static class GrownPlan
{
    /// <summary>How far it is from one lot to the next, and how wide the street between them is.</summary>
    public const int Spacing = 16, Street = 4;

    /// <summary>Where the streets begin, and how many lots there are.</summary>
    public const int Left = 76, Front = 20, Columns = 8, Rows = 10;

    private const int Size = 208, Gardens = 43;

    private static readonly string[] Garden =
    [
        "OOOfBBtBBfl ",
        "OOOtBBfBBt o",
        "OOOf t f t f",
        "            ",
        "LLLL f t f t",
        "LLLL t f t f",
        "LLLL f t f t",
        "LLLL bb bb o",
        "            ",
        "BBfOOOtBBfl ",
        "BBtOOOfBBto ",
        "f tOOO t f o",
    ];

    /// <param name="file">The plan of the first park, which it replaces.</param>
    /// <param name="homes">How many lots, from the left and the front, are for animals.</param>
    public static void Write(string file, int homes)
    {
        var plan = File.ReadAllLines(file).ToList();
        var top = plan.IndexOf("") + 1;
        var rows = plan[top..].Select(static row => row.PadRight(Size).ToCharArray()).Reverse().ToList();
        while (rows.Count < Size) rows.Add([.. new string(' ', Size)]);

        // One street leads east from the market place to the others.
        Lay(52, Front + Spacing, Left - 52, Street);
        for (var row = 0; row <= Rows; row++) Lay(Left, Front + row * Spacing, Columns * Spacing + Street, Street);
        for (var column = 0; column <= Columns; column++) Lay(Left + column * Spacing, Front, Street, Rows * Spacing);
        for (var lot = homes; lot < homes + Gardens; lot++)
        {
            var (x, y) = CornerOf(lot);
            for (var row = 0; row < Garden.Length; row++) Garden[^(row + 1)].CopyTo(0, rows[y + row], x, Garden[row].Length);
        }
        rows.Reverse();
        File.WriteAllLines(file, [.. plan[..top], .. rows.Select(static row => new string(row))]);

        void Lay(int x, int y, int width, int depth)
        {
            for (var row = y; row < y + depth; row++) Array.Fill(rows[row], '=', x, width);
        }
    }

    public static (int X, int Y) CornerOf(int lot) =>
        (Left + Street + lot % Columns * Spacing, Front + Street + lot / Columns * Spacing);
}
