/*
 * Reads tables separated by tabs into one dictionary: the first line names the languages, the
 * first column holds the keys.
 */
using Halvorn.Engine.Assets;
using Halvorn.Engine.Layout;

namespace Halvorn.Gallery.Shop;

/// <summary>The texts of the gallery and of the game, in one language.</summary>
internal sealed class Words : IWording
{
    private readonly Dictionary<string, string> texts = [];

    public Words(string language)
    {
        // The table appended last wins where a key occurs twice.
        foreach (var file in BuiltIn.In("gallery/texts").Append("gallery/texts"))
        {
            var lines = BuiltIn.Text(file)!.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split('\t')).ToArray();
            // An unknown language gives -1, and then, as with a line too short, the second column
            // is used.
            var column = Array.IndexOf(lines[0], language);
            foreach (var line in lines.Skip(1)) texts[line[0]] = line.ElementAtOrDefault(column) ?? line[1];
        }
    }

    public int Count => texts.Count;

    public string? Find(string key) => texts.GetValueOrDefault(key);
}
