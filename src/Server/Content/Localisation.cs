using Halvorn.Fennic.Server.Features.Users;

namespace Halvorn.Fennic.Server.Content;

/// <summary>Serves the texts in parts, in the player's language.</summary>
internal sealed class Localisation(Texts texts) : IFeature
{
    [Call("util")]
    public IEnumerable<string> GetSupportedLanguages() => Texts.Languages.Select(language => language.ToUpperInvariant());

    [Call("util")]
    public object GetLocalizationPart(int size, int offset, string? checksum, string? language) =>
        new { Loca = texts.In(language).Skip(offset).Take(size).ToDictionary() };

    /// <summary>A key without a text is its own text, so that the client does not ask again.</summary>
    [Call("util")]
    public object GetLocalization(Turn turn, string key)
    {
        var language = turn.Session.Account is { } account ? turn.Documents.Find<Account>(account)?.Language : null;
        return new { Hash = key, Value = texts.In(language).GetValueOrDefault(key, key) };
    }
}
