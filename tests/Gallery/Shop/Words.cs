using Halvorn.Engine.Assets;
using Halvorn.Engine.Layout;

namespace Halvorn.Gallery.Shop;

/// <summary>The gallery's own texts in one language.</summary>
internal sealed class Words : IWording
{
    private readonly Dictionary<string, string> texts;

    public Words(string language)
    {
        var table = BuiltIn.Text("gallery/texts")!.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        var lines = table.Select(line => line.Split('\t')).ToArray();
        var column = Array.IndexOf(lines[0], language);
        texts = lines.Skip(1).ToDictionary(line => line[0], line => line.ElementAtOrDefault(column) ?? line[1]);
    }

    public string? Find(string key) => texts.GetValueOrDefault(key);
}
