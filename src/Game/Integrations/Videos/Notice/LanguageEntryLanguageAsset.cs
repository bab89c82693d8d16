using Marvet.Services.Languages;

namespace Halvorn.Fennic.Integrations.Videos.Notice;

/// <summary>The notice before the first video, in all languages that it has.</summary>
public sealed class LanguageEntryLanguageAsset(IReadOnlyList<LanguageAsset<LanguageEntry>.Override> entries)
    : LanguageAsset<LanguageEntry>(entries[0].Value, entries)
{
    public static LanguageEntryLanguageAsset Load() => new(Read<LanguageEntry>("video-notice"));
}
