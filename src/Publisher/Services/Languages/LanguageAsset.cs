using Halvorn.Engine.Device;

namespace Marvet.Services.Languages;

/// <summary>Something that the publisher's services have in several languages.</summary>
/// <param name="Default">For all languages without an own one.</param>
public sealed record LanguageAsset<T>(T Default, params IReadOnlyList<(SystemLanguage Language, T Value)> Overrides)
{
    /// <summary>Those with an own one.</summary>
    public IEnumerable<SystemLanguage> SupportedLanguages => Overrides.Select(static entry => entry.Language);

    public T Get(SystemLanguage language)
    {
        foreach (var entry in Overrides)
            if (entry.Language == language) return entry.Value;
        return Default;
    }
}
