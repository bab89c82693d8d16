/*
 * Answers the game's requests for texts from a word list handed over at construction.
 */
using Halvorn.Engine.Text;
using Halvorn.Fennic.App.Texts;
using Halvorn.Gallery.Shop;

namespace Halvorn.Gallery.Kit;

/// <summary>The game's texts without its server.</summary>
internal sealed class GameTexts(Words words) : ILocalization
{
    public IReadOnlyList<string> SupportedLanguageCodes => ["EN", "DE"];
    public int CurrentSize => words.Count;

    public string GetString(string key, IReadOnlyDictionary<string, string>? tokens = null) =>
        (tokens ?? new Dictionary<string, string>())
        .Aggregate(words.Find(key) ?? key, static (text, token) => text.Replace($"[{token.Key}]", token.Value));

    public string GetString(string key, params IReadOnlyList<string> parameterTuples) =>
        GetString(key, parameterTuples.Chunk(2).ToDictionary(pair => pair[0], pair => pair[1]));

    public void GetStringLazyInit(string key, Action<string>? setTranslationAction, IReadOnlyDictionary<string, string>? tokens = null) =>
        setTranslationAction?.Invoke(GetString(key, tokens));

    public bool HasKey(string key) => words.Find(key) is not null;

    public string GetUserLanguage() => Language.Current;

    public void SetUserLanguage(string languageCode) => Language.Current = languageCode;
}
