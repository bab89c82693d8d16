using Halvorn.Core.Service;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Texts;
using Marvet.Languages;

namespace Halvorn.Fennic.App.Portal;

/// <summary>Where the web portal is, and the key by which it knows the game.</summary>
public sealed record PortalConnectionData(string BaseEndpoint, string AppKey)
{
    /// <summary>The key goes by the language of the game, the portal by that of the device.</summary>
    public static PortalConnectionData GetDefault()
    {
        var config = ServiceLocator.GetService<IConfigDataProvider>().ConfigData;
        var keys = config.PortalConnectionDatas.ToDictionary(static known => known.LanguageId, static known => known.AppKey);
        var language = ServiceLocator.GetService<ILocalization>().GetUserLanguage();
        return new(
            config.PortalEndpoint.Replace("{0}", MarvetLanguageHelper.GetValidPortalLanguageCode().ToLowerInvariant()),
            keys.GetValueOrDefault(language) ?? keys.GetValueOrDefault("EN", ""));
    }
}
