/*
 * Picks an asset's value for the current language, which throws until LanguageService is
 * initialised.
 */
using Marvet.Services.Core;

namespace Marvet.Services.Languages;

/// <summary>What to show now.</summary>
public static class LanguageAssetExtensions
{
    public static T GetForCurrentLanguage<T>(this LanguageAsset<T> asset) =>
        asset.Get(ServiceManager.GetService<LanguageService>().CurrentLanguage);
}
