/*
 * Moves the time to the beginning of an event, starts the game and checks which window opens and
 * when. The server has to run before the time is moved, because the dates come from its event
 * templates. Besides the window of each kind, the tests cover two events at once, an event that
 * begins while the player is busy, and an offer that leads to a building site.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Progress.Events.Hud;
using Halvorn.Tests.Play.Employees;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Events;

/// <summary>Each kind of event shows itself when it begins.</summary>
public sealed class EventWindowTests : PlayTest
{
    [Theory]
    [InlineData("19_03_cb_ice", "CashbackEventWindow")]
    [InlineData("19_03_me_exp_care", "XpEventWindow")]
    [InlineData("19_05_me_exp_turtle", "XpEventWindow")]
    [InlineData("19_03_me_flowers", "DiscountEventWindow")]
    [InlineData("19_04_se_spring", "DecoEventWindow")]
    [InlineData("19_07_se_summer", "DecoEventWindow")]
    [InlineData("19_10_se_halloween", "DecoEventWindow")]
    [InlineData("19_05_me_savanna", "BreedingEventSpecialWindow")]
    [InlineData("19_05_cal_may", "CalendarEventWindow")]
    [InlineData("19_07_me_booster", "BoosterEventWindow")]
    [InlineData("19_08_me_love", "AddBreedingChanceEventWindow")]
    public void Its_window_opens_once(string eventId, string window)
    {
        game.Events = true;
        game.StartServer();
        game.PassUntil(eventId);
        game.Start(player => player.Level(20));
        game.SeeWindow(window);
        game.PictureOfProducts($"event-{eventId}");
        game.CloseWindow();
        game.Restart();
        game.Run(3);
        // Three seconds after the restart nothing has opened, so the game remembers that the
        // player has seen this window.
        Assert.Null(game.Window);
        game.Picture("event-button");
    }

    [Fact]
    public void Of_two_that_have_begun_meanwhile_one_comes_after_the_other()
    {
        game.Events = true;
        game.StartServer();
        game.PassUntil("19_12_se_winter");
        game.Start(player => player.Level(20));
        game.SeeWindow("CalendarEventWindow");
        game.PictureOfProducts("event-winter-calendar");
        game.CloseWindow();
        // The second window appears only now that the first is closed.
        game.SeeWindow("DecoEventWindow");
        game.PictureOfProducts("event-winter");
    }

    [Fact]
    public void Who_is_in_the_middle_of_something_finishes_it_first()
    {
        game.Events = true;
        game.StartServer();
        // -0.01 hours are 36 seconds before the beginning, so the player has time to pick up the
        // bench, and the wait of 60 seconds below is long enough.
        game.PassUntil("19_03_me_flowers", hours: -0.01);
        game.Start(player => player.Level(20).Place("deco_bench_wood", 30, 32));
        game.PickUp(game.Thing("deco_bench_wood", 30, 32));
        game.Until(() => game.CurrentEvents.IsEventActive("19_03_me_flowers"), "it begins", seconds: 60);
        game.Run(1);
        // The event is active, but the bench is still in hand. Cancelling puts an end to that, and
        // the window follows.
        Assert.Null(game.Window);
        game.Click("CancelButton");
        game.SeeWindow("DiscountEventWindow");
    }

    [Fact]
    public void Cheaper_wages_lead_to_the_staff_house_also_while_it_is_being_built()
    {
        game.Events = true;
        game.StartServer();
        game.PassUntil("19_11_me_staff");
        game.Start(player => player.Level(20).Stock(PreparedStaff.House));
        game.SeeWindow("DiscountEventWindow");
        game.CloseWindow();
        game.Build(PreparedStaff.House, 28, 28);
        // The search begins at the timed button, so that it yields the event button beneath it and
        // not one elsewhere.
        game.Click(game.Host.World.Find<TimedEventButton>()!.Object.Find<EventButton>()!);
        game.Click("Wages for all your staff: 40% off");
        // The house has only just been placed. The offer must still close the window and lead
        // there.
        game.Until(() => game.Window is null, "he sees the site");
    }
}
