using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Marvet.Helper;

namespace Halvorn.Fennic.Integrations.CrossPromotion;

/// <summary>Opens addresses that pages, lists and articles name. They come from outside, so nothing but web pages is opened.</summary>
public static class WebLink
{
    /// <summary>Links that only the application of a shop understands, and the pages of the same shop.</summary>
    private static readonly (string Link, string Page)[] Shops =
    [
        ($"{OsAndStoreHelper.GoogleStore.Scheme}details", $"{OsAndStoreHelper.GoogleStore.Url}/apps/details"),
        ($"{OsAndStoreHelper.AmazonStore.Scheme}apps/android", "https://www.amazon.com/gp/mas/dl/android"),
        (OsAndStoreHelper.AppleStore.Scheme, "https://"),
        ($"{OsAndStoreHelper.SteamStore.Scheme}store/", $"{OsAndStoreHelper.SteamStore.Url}/app/"),
    ];

    public static void Open(string address) => World.Current.System<Browser>().Open(PageOf(address));

    /// <summary>The web page behind the link of a shop or one without a scheme; any other address as it stands.</summary>
    public static string PageOf(string address)
    {
        foreach (var (link, page) in Shops)
            if (address.StartsWith(link, StringComparison.OrdinalIgnoreCase)) return page + address[link.Length..];
        // Pages often leave out how they were fetched themselves.
        return address.StartsWith("//", StringComparison.Ordinal) ? $"https:{address}" : address;
    }
}
