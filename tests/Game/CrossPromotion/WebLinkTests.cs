/*
 * Checks that PageOf turns links meant for the app of a shop into pages that a browser can open.
 */
using Halvorn.Fennic.Integrations.CrossPromotion;

namespace Halvorn.Tests.Game.CrossPromotion;

public sealed class WebLinkTests
{
    /// <summary>
    /// The identifier is carried over into the new address. A link without a scheme gets https,
    /// while one that already has http stays unchanged.
    /// </summary>
    [Theory]
    [InlineData("amzn://apps/android?p=marvet.sealharbour", "https://www.amazon.com/gp/mas/dl/android?p=marvet.sealharbour")]
    [InlineData("market://details?id=marvet.sealharbour", "https://play.google.com/store/apps/details?id=marvet.sealharbour")]
    [InlineData("itms-apps://apps.apple.com/app/id7", "https://apps.apple.com/app/id7")]
    [InlineData("steam://store/7", "https://store.steampowered.com/app/7")]
    [InlineData("//example.org/a", "https://example.org/a")]
    [InlineData("http://example.org/a", "http://example.org/a")]
    public void Links_of_shops_lead_to_their_pages(string link, string page) => Assert.Equal(page, WebLink.PageOf(link));
}
