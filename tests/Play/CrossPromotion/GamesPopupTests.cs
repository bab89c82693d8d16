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
    private readonly HashSet<string> installed = [];
    private readonly List<string> opened = [];

    [Fact]
    public void A_game_with_a_reward_is_downloaded_reported_and_gone()
    {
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
        game.Click(Cards[0].DownloadGameButton.Find<IconButton>()!);
        Assert.Equal([$"{game.Server.Address}portal/en/apps/seal_harbour"], opened);
        installed.Add("marvet.sealharbour");
        // He comes back from installing it.
        game.Host.World.System<Lifecycle>().Pause(true);
        game.Run();
        game.Host.World.System<Lifecycle>().Pause(false);
        game.Until(() => Cards.Count == 1, "the installed game has been reported");
        game.Player.Press(Key.Escape);
        game.Run(1);
        Assert.Null(game.Host.World.Find<CrossPromotionPopUp>());
    }

    [Fact]
    public void An_article_unfolds_and_its_links_open()
    {
        game.Size = (720, 1000);
        Open();
        game.Click("News");
        game.Until(() => game.Host.World.FindAll<NewsContainer>().Count() == 2, "the articles are here");
        game.Click(game.Host.World.Find<NewsContainer>()!.FoldOutButton.Find<IconButton>()!);
        game.Run(2);
        game.Picture("promotion-news");
    }

    private List<GameContainer> Cards => [.. game.Host.World.FindAll<GameContainer>()];

    private void Open()
    {
        game.Start(static player => player.Level(3));
        var world = game.Host.World;
        world.System<Browser>().Show = address => { opened.Add(address.AbsoluteUri); return true; };
        world.System<InstalledApps>().Has = installed.Contains;
        game.Player.Press(Key.C);
        game.Until(() => world.Find<CrossPromotionPopUp>() is not null, "the popup is open");
    }
}
