/*
 * Opens the doors of an event calendar 25 hours after its beginning, which is one hour into its
 * second day, and checks both the opened days and the diamonds left, before and after a restart.
 */
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Progress.Events.Doors;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Tests.Play.Events;

/// <summary>The player looks in on the second day of a calendar.</summary>
public sealed class CalendarTests : PlayTest
{
    [Fact]
    public void Todays_door_opens_for_nothing_yesterdays_for_diamonds_and_tomorrows_not_at_all()
    {
        game.Events = true;
        game.StartServer();
        game.PassUntil("19_05_cal_may", hours: 25);
        game.Start(player => player.Level(12).Diamonds(20));
        game.SeeWindow(nameof(CalendarEventWindow));
        game.ClosePopups();
        // Tomorrow's door is tried first. It must leave no trace, so only day 2 is listed
        // afterwards.
        game.Click("3");
        game.Click("2");
        AssertOpened(20, 2);
        game.Click("1");
        game.Answer("Yes");
        // Yesterday's door costs 20 - 18 = 2 diamonds. The days stand in the order of opening.
        AssertOpened(18, 2, 1);
        game.Run(2);
        game.Picture("event-doors");

        game.Restart();
        AssertOpened(18, 2, 1);
    }

    private void AssertOpened(long diamondsLeft, params int[] days)
    {
        Assert.Equal(days, game.Service<IUserManager>().User.RedeemedEventCalendarDays);
        Assert.Equal(diamondsLeft, game.Balance(Currency.Premium));
    }
}
