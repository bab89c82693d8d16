/*
 * Plays through the three places where tips appear: the queue of popups, the loading screen and
 * the tip window. Popups and windows are called up by messages on the bus, then used by clicks and
 * the Escape key, with short runs between for the screen to follow. The popup test also notes the
 * callbacks in a list, so that their order can be checked.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Input;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Tests.Play.Tips;

/// <summary>Tips in their popups and in their window.</summary>
public sealed class TipTests : PlayTest
{
    private IMessageBus Bus => game.Service<IMessageBus>();

    [Fact]
    public void Tips_come_one_after_another_and_close_on_their_last_page()
    {
        game.Start();
        game.Expect("tip_of_tomorrow");
        List<string> closed = [];
        Bus.Subscribe<CloseLastTipMessage>(_ => closed.Add("last"));
        // The last id has no tip to show: it is announced with Expect above, and neither a page
        // nor a callback may come of it.
        foreach (var id in (string[])["tip_enclosure", "tip_money", "tip_money", "tip_of_tomorrow"])
            Bus.Publish(new ShowTipMessage(this, id, _ => closed.Add(id)));

        game.Until(() => game.Shows("A home for each kind"), "the first tip is there");
        game.Run(0.5);
        game.Picture("tip-first-page");
        game.Player.Press(Key.Escape);
        game.Run(0.5);
        // Escape must not leave the first page. Had it closed the tip, the one-page tip_money
        // would be next and would show this button.
        Assert.False(game.Shows("Got it"));
        game.Click("Next");
        game.Run(0.6);
        game.Picture("tip-last-page");
        for (var tip = 0; tip < 3; tip++)
        {
            game.Click("Got it");
            game.Run(1);
        }
        // Three clicks close three tips. The message for the last tip comes before that tip's own
        // callback, which is why "last" stands before the second tip_money.
        Assert.Equal(["tip_enclosure", "tip_money", "last", "tip_money"], closed);
        Assert.Null(PopupManager.Instance!.GetActiveNotification());
    }

    [Fact]
    public void A_click_on_the_tip_of_the_loading_screen_brings_another()
    {
        game.StartServer();
        // The steps of a start are taken singly here, to stop at the loading screen while its tips
        // are still there. EnterPark then finishes the start.
        game.Open();
        game.WaitForPlayer();
        var pages = game.Host.World.Find<LoadingScreenTips>()!.ListConfig;
        var before = pages.Page;
        game.Click(pages);
        game.Run(0.6);
        Assert.Equal((23, before + 1), (pages.PageCount, pages.Page));
        game.Picture("tip-loading");
        game.EnterPark();
    }

    [Fact]
    public void The_window_lists_the_tips_that_this_version_can_show()
    {
        game.Language = "DE";
        game.AddRows("tips", "tip_weather\tweather\timage\tinfo\tRain\tRegen\tIt rains.\tEs regnet.",
            "tip_sun\tgeneral\ttext\tinfo\tSun\tSonne\tIt shines.\tSie scheint.");
        game.Start();
        // The added row of kind image cannot be shown, so the manager gives null for it, while the
        // text row tip_sun is found further down.
        Assert.Null(game.Service<ITipManager>().GetTip("tip_weather"));
        ((VOTip)game.Service<ITipManager>().GetTip("tip_guild")!).Time = EpochTime.FromDelta(3600);

        game.Service<IMessageBus>().Publish(new Navigate(this, typeof(TipWindow)));
        game.Run(0.6);
        game.Picture("tips-categories");
        Assert.False(game.Shows("Gilde"));
        game.Click("Gehege");
        game.Run(0.6);
        game.Picture("tips-list");
        game.Click("Unterschlüpfe");
        game.Run(0.6);
        game.Picture("tips-tip");
        Assert.True(game.Shows("Nur Tiere mit Unterschlupf bekommen Junge. Viele wollen einen besseren."));
        game.Player.Press(Key.Escape);
        // One Escape leads from the tip back to its list, at once and without a run between; the
        // next one leaves the list.
        Assert.True(game.Shows("Tröge"));
        game.Player.Press(Key.Escape);
        game.Run(0.6);

        // With an action the window opens on the named tip itself, past categories and list.
        Bus.Publish(new Navigate(this, typeof(TipWindow), windowAction: new TipWindowAction("tip_sun")));
        game.Run(0.6);
        game.Picture("tips-text");
        Assert.True(game.Shows("Sie scheint."));
    }
}
