using Halvorn.Core.Service;

namespace Halvorn.Fennic.App.Texts;

/// <summary>The texts, for code that holds no services.</summary>
public static class Loca
{
    private static ILocalization? Texts => ServiceLocator.Instance?.GetService<ILocalization>();

    /// <inheritdoc cref="ILocalization.GetString(string, IReadOnlyList{string})"/>
    public static string Get(string key, params IReadOnlyList<string> tokens) => Texts?.GetString(key, tokens) ?? FallbackLoca.Get(key);

    /// <inheritdoc cref="ILocalization.GetString(string, IReadOnlyDictionary{string, string}?)"/>
    public static string Get(string key, IReadOnlyDictionary<string, string> tokens) =>
        Texts?.GetString(key, tokens) ?? FallbackLoca.Get(key);

    /// <summary>What says [amount] of several things says it of a single one under a key of its own.</summary>
    public static string Count(string key, long amount) =>
        Get(amount == 1 ? $"{key}_one" : key, "amount", StringUtils.FormatNumber(amount));

    public static bool Exists(string key) => Texts?.HasKey(key) ?? false;
}
