/*
 * Follows one advertisement through three sessions of the same player: seen but not clicked,
 * clicked, and then gone. The list of opened addresses lives in the test and therefore spans the
 * restarts.
 */
using Halvorn.Engine.Device;
using Halvorn.Fennic.Integrations.CrossPromotion;
using Halvorn.Fennic.Server.Features.Dialogues;
using Halvorn.Fennic.Server.Features.News;

namespace Halvorn.Tests.Play.CrossPromotion;

/// <summary>The server has an advertisement for another game.</summary>
public sealed class AdvertisementTests : PlayTest
{
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 600)]
    [InlineData(720, 1000)]
    public void An_advertisement_comes_until_the_player_has_clicked_it_and_leads_to_the_game(int width, int height)
    {
        var opened = new List<string>();
        game.Size = (width, height);
        game.Start(player => player.With<StorySeen>(seen => seen.TutorialFinished = true)
            .With<ReadNews>(read => read.Ids = ["news_first_issue", "news_pips_code"]));
        game.Host.World.System<Browser>().Show = address => { opened.Add(address.AbsoluteUri); return true; };
        game.Answer("OK");
        game.Answer("Redeem");
        var popup = game.Popup<CrossPromotionNotification>();
        // A click right after the popup appears must do nothing. In the next session the same
        // click comes after 1.5 seconds and counts.
        game.Click(popup.BackgroundTexture);
        Assert.True(popup.IsOpen);
        Assert.Empty(opened);
        game.Run(1);
        game.Picture($"advertisement-{width}");

        game.Restart();
        popup = game.Popup<CrossPromotionNotification>();
        // The hook hangs on the Browser of the current world, so it is set again after the
        // restart.
        game.Host.World.System<Browser>().Show = address => { opened.Add(address.AbsoluteUri); return true; };
        game.Run(1.5);
        game.Click(popup.BackgroundTexture);
        Assert.Equal([$"{game.Server.Address}portal/en/apps/seal_harbour"], opened);
        game.Run(20);

        game.Restart();
        game.Run(30);
        // The click in the session before has ended the advertisement, so half a minute passes
        // without any popup.
        Assert.Null(TestGame.FrontPopup);
    }
}
