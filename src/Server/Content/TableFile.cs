/*
 * Loads the table when constructed and keeps rows and their line numbers side by side, so that
 * Wrong can still point into the file later. The header is rows[0], hence data row 0 is rows[1].
 */
namespace Halvorn.Fennic.Server.Content;

/// <summary>A tab-separated file whose first line names the columns. What is wrong in it is told with its line.</summary>
internal sealed class TableFile
{
    private readonly string name;
    private readonly List<int> lines = [];
    private readonly List<string[]> rows = [];

    public TableFile(string path)
    {
        name = Path.GetFileName(path);
        foreach (var (number, line) in File.ReadLines(path).Index())
        {
            // Skipped lines still count in the numbering.
            if (line == "") continue;
            lines.Add(number + 1);
            rows.Add(line.Split('\t'));
            // Wrong adds 1 for the header, so rows.Count - 2 means the row just added.
            if (rows[^1].Length != rows[0].Length) throw Wrong(rows.Count - 2, $"{rows[^1].Length} cells for {rows[0].Length} columns.");
        }
        if (rows.Count == 0) throw new InvalidDataException($"{name} is empty.");
    }

    public string[] Columns => rows[0];
    public IEnumerable<string[]> Rows => rows.Skip(1);

    public InvalidDataException Wrong(int row, string why, Exception? reason = null) => new($"{name}({lines[row + 1]}): {why}", reason);
}
