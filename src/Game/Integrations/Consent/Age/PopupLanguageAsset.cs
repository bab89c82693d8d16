using Marvet.Services.Languages;

namespace Halvorn.Fennic.Integrations.Consent.Age;

/// <summary>The question for the age, in all languages that it has.</summary>
public sealed class PopupLanguageAsset(IReadOnlyList<LanguageAsset<LanguageEntry>.Override> entries)
    : LanguageAsset<LanguageEntry>(entries[0].Value, entries)
{
    public static PopupLanguageAsset Load() => new(Read<LanguageEntry>("age-question"));
}
