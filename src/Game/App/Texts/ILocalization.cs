using Halvorn.Fennic.Rules.Users;

namespace Halvorn.Fennic.App.Texts;

/// <summary>All texts of the game, in the player's language.</summary>
public interface ILocalization
{
    IReadOnlyList<string> SupportedLanguageCodes { get; }

    /// <summary>How many texts there are.</summary>
    int CurrentSize { get; }

    /// <param name="key">Stands for itself as long as it has no text.</param>
    /// <param name="tokens">Values by the names that stand for them in the text, as $name or [name].</param>
    string GetString(string key, IReadOnlyDictionary<string, string>? tokens = null);

    /// <param name="key">Stands for itself as long as it has no text.</param>
    /// <param name="parameterTuples">Name, value, name, value and so on.</param>
    string GetString(string key, params IReadOnlyList<string> parameterTuples);

    /// <summary>Hands over the text as soon as the texts are there.</summary>
    void GetStringLazyInit(string key, Action<string>? setTranslationAction, IReadOnlyDictionary<string, string>? tokens = null);

    bool HasKey(string key);

    /// <summary>What he has chosen, or what his machine speaks, even if the game doesn't.</summary>
    string GetUserLanguage();

    /// <summary>The language of these texts, and so of all that stands among them.</summary>
    string GetTextLanguage() => PlayerLanguage.Of(GetUserLanguage(), SupportedLanguageCodes);

    /// <summary>Takes effect with the next start.</summary>
    void SetUserLanguage(string languageCode);
}
