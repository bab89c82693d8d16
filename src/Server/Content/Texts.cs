namespace Halvorn.Fennic.Server.Content;

/// <summary>
/// Every text of the game in each language: the files of content/server/texts, and the tables' own. A column name_en gives the text whose
/// key is the row's id, and any column x_en the key id_x.
/// </summary>
internal sealed class Texts
{
    public static readonly IReadOnlyList<string> Languages = ["en", "de"];

    private readonly Dictionary<string, SortedDictionary<string, string>> byLanguage =
        Languages.ToDictionary(language => language, _ => new SortedDictionary<string, string>(StringComparer.Ordinal), StringComparer.OrdinalIgnoreCase);

    public Texts(ServerOptions options, Tables tables)
    {
        foreach (var table in tables.Names) Add(table, tables.Cells(table));
        foreach (var file in Directory.EnumerateFiles(Path.Combine(options.ContentFolder, "texts"), "*.tsv").Order())
        foreach (var line in File.ReadLines(file).Skip(1).Where(line => line != "").Select(line => line.Split('\t')))
            for (var i = 0; i < Languages.Count; i++) byLanguage[Languages[i]][line[0]] = line[i + 1];
    }

    /// <summary>All texts of a language, ordered by key. A language that is not served gives the English ones.</summary>
    public IReadOnlyDictionary<string, string> In(string? language) =>
        byLanguage.GetValueOrDefault(language ?? "") ?? byLanguage[Languages[0]];

    private void Add(string table, (string[] Columns, IEnumerable<string[]> Rows) cells)
    {
        var id = Array.IndexOf(cells.Columns, "id");
        if (id < 0) return;
        var texts = from column in cells.Columns.Index()
                    from language in Languages
                    where column.Item.EndsWith($"_{language}")
                    select (Place: column.Index, Language: language, Name: column.Item[..^3]);
        foreach (var (place, language, name) in texts.ToList())
        foreach (var row in cells.Rows.Where(row => row[id] != "" && row[place] != ""))
        {
            byLanguage[language][$"{row[id]}_{name}"] = row[place];
            if (name == "name") byLanguage[language][row[id]] = row[place];
        }
    }
}
