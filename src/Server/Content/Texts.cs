namespace Halvorn.Fennic.Server.Content;

/// <summary>
/// Every text of the game in each language: the tables' own, what the features make of them, and the files of content/server/texts. In a
/// table a column name_en gives the text whose key is the row's id, and any column x_en the key id_x.
/// </summary>
internal sealed class Texts(ServerOptions options, Tables tables, FeatureIndex features)
{
    public static readonly IReadOnlyList<string> Languages = ["en", "de"];

    private readonly Lazy<Dictionary<string, SortedDictionary<string, string>>> byLanguage = new(() =>
    {
        List<Text> all =
            [.. OfTables(tables), .. features.Texts.SelectMany(texts => (IEnumerable<Text>)texts.Invoke(null)!), .. OfFiles(options)];
        return new Dictionary<string, SortedDictionary<string, string>>(StringComparer.OrdinalIgnoreCase)
        {
            [Languages[0]] = Sort(all, text => text.En),
            [Languages[1]] = Sort(all, text => text.De),
        };
    });

    /// <summary>All texts of a language, ordered by key. A language that is not served gives the English ones.</summary>
    public IReadOnlyDictionary<string, string> In(string? language) =>
        byLanguage.Value.GetValueOrDefault(language ?? "") ?? byLanguage.Value[Languages[0]];

    /// <summary>One text of the files, for when there is no server.</summary>
    public static string OfFile(ServerOptions options, string key, string language)
    {
        var text = OfFiles(options).Last(text => text.Key == key);
        return language.Equals(Languages[1], StringComparison.OrdinalIgnoreCase) ? text.De : text.En;
    }

    private static SortedDictionary<string, string> Sort(List<Text> texts, Func<Text, string> language)
    {
        var sorted = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (var text in texts) sorted[text.Key] = language(text);
        return sorted;
    }

    private static IEnumerable<Text> OfFiles(ServerOptions options) =>
        from file in Directory.EnumerateFiles(Path.Combine(options.ContentFolder, "texts"), "*.tsv").Order()
        from cells in new TableFile(file).Rows
        select new Text(cells[0], cells[1], cells[2]);

    private static IEnumerable<Text> OfTables(Tables tables)
    {
        foreach (var table in tables.Names)
        {
            var (columns, rows) = tables.Cells(table);
            var id = Array.IndexOf(columns, "id");
            if (id < 0) continue;
            foreach (var (english, column) in columns.Index().Where(column => column.Item.EndsWith("_en")))
            {
                var name = column[..^3];
                var german = Array.IndexOf(columns, $"{name}_de");
                foreach (var row in rows.Where(row => row[id] != "" && row[english] != ""))
                {
                    yield return Fill($"{row[id]}_{name}", row[english], row[german]);
                    if (name == "name") yield return Fill(row[id], row[english], row[german]);
                }
            }
        }
    }

    /// <summary>Where something is to be filled in, the tables write {name} and the client knows [name].</summary>
    private static Text Fill(string key, string english, string german) => new(key, Fill(english), Fill(german));

    private static string Fill(string text) => text.Replace('{', '[').Replace('}', ']');
}
