/*
 * Opens the promotion popup with a key and goes through its lists of games, presents and news.
 * Every test starts the game and then calls Open, which hooks the pretended browser and installed
 * games into the current world before it presses the key. The lists come from the server a little
 * later, so the tests wait for a number of cards or articles before they touch one. Cards is read
 * afresh each time, because switching the list changes what it finds.
 */
using System.Numerics;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Integrations.CrossPromotion.Menus;
using Halvorn.Fennic.Integrations.CrossPromotion.News;

namespace Halvorn.Tests.Play.CrossPromotion;

/// <summary>The popup with the publisher's games and news, which testers open with a key.</summary>
public sealed class GamesPopupTests : PlayTest
{
    /// <summary>
    /// Asked through a hook at each check. A name added here counts as installed from then on, also
    /// after a restart.
    /// </summary>
    private readonly HashSet<string> installed = [];
    private readonly List<string> opened = [];

    [Fact]
    public void A_game_with_a_reward_is_downloaded_reported_and_gone()
    {
        installed.Add("marvet.penguinhill");
        game.Start(static player => player.Level(3));
        Open();
        game.Until(() => Cards.Count == 3, "all games are listed");
        game.Run(2);
        game.Picture("promotion-games");
        game.Click(Cards[0].Picture);
        game.Run(1);
        game.Picture("promotion-games-switched");

        game.Click("Presents");
        game.Until(() => Cards.Count == 2 && game.Shows("Install one of these games, and it brings you a present."), "those with a reward are listed");
        game.Run(2);
        game.Picture("promotion-presents");
        Assert.Equal([true, false], Cards.Select(static card => ((PromoContainer)card).Banderole.Object.Active));
        // The button only opens the address. Adding the package below plays the installation
        // itself.
        game.Click(Cards[0].DownloadGameButtonGO.Find<IconButton>()!);
        Assert.Equal([$"{game.Server.Address}portal/en/apps/seal_harbour"], opened);
        installed.Add("marvet.sealharbour");
        // He comes back from installing it.
        game.Host.World.System<Lifecycle>().Pause(true);
        game.Run();
        // The return to the game is what makes it look for the new package. The list of presents
        // then shrinks from 2 to 1, while the list of all games keeps its 3.
        game.Host.World.System<Lifecycle>().Pause(false);
        game.Until(() => Cards.Count == 1, "the installed game has been reported");
        game.Click("Games");
        game.Until(() => Cards.Count == 3, "all games are listed again");
        game.Run(2);
        game.Picture("promotion-games-installed");
        game.Player.Press(Key.Escape);
        game.Run(1);
        Assert.Null(game.Host.World.Find<CrossPromotionPopUp>());

        game.Restart();
        Open();
        game.Click("Presents");
        // The package is still installed, but its present has been reported and must not be
        // offered again.
        game.Until(() => Cards.Count == 1, "the reported game does not come back");
    }

    [Fact]
    public void A_list_arrives_even_if_the_popup_is_closed_meanwhile()
    {
        game.Start(static player => player.Level(3));
        Open();
        // Open waits for the popup only and not for its cards, so the list may still be on its way
        // when Escape closes it.
        game.Player.Press(Key.Escape);
        game.Until(() => game.Host.World.Find<CrossPromotionPopUp>() is null, "the popup is closed");
        Open();
        game.Until(() => Cards.Count == 3, "all games are listed");
    }

    [Theory]
    [InlineData("EN", "en-GB", "News", 720, 1000)]
    [InlineData("DE", "de-DE", "Neuigkeiten", 1024, 600)]
    public void An_article_unfolds_and_its_links_open(string language, string device, string news, int width, int height)
    {
        (game.Size, game.Language, game.DeviceLanguage) = ((width, height), language, device);
        game.Start(static player => player.Level(3));
        Open();
        game.Click(news);
        game.Until(() => game.Host.World.FindAll<NewsContainer>().Count() == 2, "the articles are here");
        game.Click(game.Host.World.Find<NewsContainer>()!.FoldOutButtonGO.Find<IconButton>()!);
        game.Run(2);
        game.Picture($"promotion-news-{language}");
        // The content still has its markup, so the article with a link is found by the tag.
        var words = game.Host.World.FindAll<TextHelper>().Select(static helper => helper.Object.Find<Text>()!)
            .First(static text => text.Content.Contains("<link"));
        ClickLink(words);
        // The link follows the game's language: "DE" leads to portal/de.
        Assert.Equal([$"{game.Server.Address}portal/{language.ToLowerInvariant()}/apps/seal_harbour"], opened);
    }

    private List<GameContainer> Cards => [.. game.Host.World.FindAll<GameContainer>()];

    /// <summary>
    /// Finds the link by trying points, since only the laid-out text knows where it ended up.
    /// Throws if the text has no link.
    /// </summary>
    private void ClickLink(Text text)
    {
        // The text may lie outside the visible part of the scroll view. It has to be brought in
        // and come to rest before its place is turned into pixels.
        text.Object.FindAbove<ScrollView>()!.Reveal(text);
        game.Run(1);
        // Goes row by row and from left to right, so the first hit is the left end of the link's
        // topmost row. The query is lazy and stops there.
        var places = from y in Enumerable.Range(0, (int)text.Height) from x in Enumerable.Range(0, (int)text.Width) select new Vector2(x, y);
        var link = places.First(place => text.Shown.LinkAt(place.X, place.Y) is not null);
        // The search counts y from the top and ToPixels from the bottom, hence the subtraction.
        // The 4 moves the click off the link's edge. With a height of 100 and no origin, a hit at
        // (10, 20) is clicked at (14, 76).
        game.Player.Click(text.ToPixels(new(link.X + text.Origin.X + 4, text.Height - link.Y - text.Origin.Y - 4)));
    }

    /// <summary>
    /// Has to be called again after each restart, because the hooks belong to the world that is
    /// running.
    /// </summary>
    private void Open()
    {
        var world = game.Host.World;
        world.System<Browser>().Show = address => { opened.Add(address.AbsoluteUri); return true; };
        world.System<InstalledApps>().Has = installed.Contains;
        game.Player.Press(Key.C);
        game.Until(() => world.Find<CrossPromotionPopUp>() is not null, "the popup is open");
    }
}
