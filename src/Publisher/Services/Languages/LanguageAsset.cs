using Halvorn.Engine.Assets;
using Halvorn.Engine.Device;
using Newtonsoft.Json;

namespace Marvet.Services.Languages;

/// <summary>Something that the publisher's services have in several languages.</summary>
public abstract class LanguageAsset
{
    /// <summary>Those with a value of their own.</summary>
    public abstract IEnumerable<SystemLanguage> SupportedLanguages { get; }

    /// <summary>What a built-in file has, the language first that stands for all that it lacks.</summary>
    protected static IReadOnlyList<LanguageAsset<T>.Override> Read<T>(string file) =>
        [.. JsonConvert.DeserializeObject<OrderedDictionary<SystemLanguage, T>>(BuiltIn.Text(file)!)!
            .Select(static entry => new LanguageAsset<T>.Override(entry.Key, entry.Value))];
}

/// <summary>A value for each of some languages, and one for all others.</summary>
public class LanguageAsset<T>(T defaultValue, params IReadOnlyList<LanguageAsset<T>.Override> overrides) : LanguageAsset
{
    public T Default => defaultValue;

    public override IEnumerable<SystemLanguage> SupportedLanguages => overrides.Select(static entry => entry.Language);

    public T Get(SystemLanguage language)
    {
        foreach (var entry in overrides)
            if (entry.Language == language) return entry.Value;
        return Default;
    }

    /// <summary>What one language has in place of the default.</summary>
    public readonly record struct Override(SystemLanguage Language, T Value)
    {
        public static implicit operator Override((SystemLanguage Language, T Value) pair) => new(pair.Language, pair.Value);
    }
}
