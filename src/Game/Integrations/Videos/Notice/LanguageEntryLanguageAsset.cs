using Halvorn.Engine.Assets;
using Halvorn.Engine.Device;
using Marvet.Services.Languages;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Integrations.Videos.Notice;

/// <summary>The notice before the first video, in all languages that it has.</summary>
public sealed class LanguageEntryLanguageAsset(
    LanguageEntry defaultEntry, params IReadOnlyList<LanguageAsset<LanguageEntry>.Override> overrides)
    : LanguageAsset<LanguageEntry>(defaultEntry, overrides)
{
    /// <summary>Reads the built-in file, whose first language stands for all that it lacks.</summary>
    public static LanguageEntryLanguageAsset Load()
    {
        var entries = JsonConvert.DeserializeObject<OrderedDictionary<SystemLanguage, LanguageEntry>>(BuiltIn.Text("video-notice")!)!;
        return new(entries.GetAt(0).Value, [.. entries.Select(static entry => new Override(entry.Key, entry.Value))]);
    }
}
