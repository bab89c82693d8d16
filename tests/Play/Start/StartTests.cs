/*
 * Starts the game under awkward conditions and checks that account, events, seasons and needs come
 * out right. The server's clock is set behind that of the player's machine, or the machine is
 * given a Persian calendar. In each case something would already be due, or be dated wrongly, by
 * the machine's own reckoning, and the tests expect the server's to count.
 */
using System.Globalization;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Progress.SeasonPass;
using Halvorn.Fennic.Server.Features.Decorations;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Needs;

namespace Halvorn.Tests.Play.Start;

public sealed class StartTests : PlayTest
{
    private const string Event = "19_03_me_exp_care";

    [Fact]
    public void A_player_has_the_same_account_at_each_start()
    {
        game.Start();
        var first = game.Service<IUserManager>().User.SupportId;
        game.Restart();
        Assert.Equal(first, game.Service<IUserManager>().User.SupportId);
    }

    /// <summary>An event is on by the clock of the player's machine, but not yet by the server's.</summary>
    [Fact]
    public void The_servers_clock_counts_from_the_first_moment()
    {
        (game.Events, game.ServerIsBehind) = (true, TimeSpan.FromDays(3));
        game.Start(player => player.Level(20));
        game.Quit();
        // The machine's clock is now in the event, while the server's is three days short of it.
        game.PassUntil(Event, hours: 24);
        // Opened in single steps instead of by Start, so that the test can look at the clock
        // before and after the player's data arrive.
        game.Open();
        // A day ago by the machine's clock, which is all the game has to go by yet. Once the
        // server's time is known, three days earlier, the same moment lies two days ahead.
        var yesterday = EpochTime.FromDelta(-86400);
        Assert.True(yesterday.isPast());
        game.WaitForPlayer();
        Assert.False(yesterday.isPast());
        game.EnterPark();
        game.SendBatch();
        Assert.False(game.CurrentEvents.IsEventActive(Event));

        // The server's clock makes up its three days and reaches the event.
        game.Pass(TimeSpan.FromDays(3));
        game.Restart();
        game.SendBatch();
        Assert.True(game.CurrentEvents.IsEventActive(Event));
    }

    /// <summary>Persian machines count years and months otherwise, and those of the server's tables are meant all the same.</summary>
    [Fact]
    public void A_machine_with_another_calendar_has_the_same_events_and_seasons()
    {
        // Kept for the finally block. The culture is set for this thread and as the default for
        // new ones, so without putting it back later tests would run with the Persian calendar
        // too.
        var usual = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.GetCultureInfo("fa-IR");
        try
        {
            game.Events = true;
            game.Start(player => player.Level(20).Features("seasonpass"));
            game.Until(() => game.Service<ISeasonPassManager>().UserData.SeasonPassId != "", "the season has begun");
            Assert.True(game.CurrentEvents.IsEventActive("19_03_cb_ice"));
            game.Agree();
        }
        finally { CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = usual; }
    }

    /// <summary>By the clock of the player's machine, animals and flowers wait for him already.</summary>
    [Theory]
    [InlineData(5), InlineData(25)]
    public void Needs_and_pins_go_by_the_servers_clock(int minutesAhead)
    {
        game.ServerIsBehind = TimeSpan.FromMinutes(minutesAhead);
        // With 5 minutes ahead the rabbit gets food for 4 minutes of the server's time, so by the
        // machine it has been hungry for one. The flower's time is likewise a minute past by the
        // machine and 4 minutes off by the server.
        game.Start(player => player.Level(12).Watered().Place("animal_rabbit", 29, 42).Needing(food: minutesAhead - 1)
            .Place<Decoration>("deco_flower_poppy", 30, 30, flower => flower.WaterTime = game.Now.AddMinutes(-1)));
        game.Restart();
        game.Run(4);
        Assert.Equal((null, null), Pins());
        // The server's clock now reaches the time the machine showed at the start, and both needs
        // are a minute overdue.
        game.Pass(game.ServerIsBehind);
        game.Until(() => Pins() == ("icon_need_food", "giessen"), "they wait");

        (string?, string?) Pins() => (PinOf("enclosure_grass_small"), PinOf("deco_flower_poppy"));

        // Null if the thing has no pin, which the first check relies on.
        string? PinOf(string thing) => TestGame.PinOf(game.Thing(thing))?.Config.IconName;
    }
}
