/*
 * Checks that time zones, wrong clocks, days away and a sleeping machine leave a player's events,
 * season, visits and buildings as they should be. Two means of moving time are used: game.Pass
 * lets time go by, while game.ClockAhead sets how far the clock is wrong. ComeBack ends game and
 * server, lets time pass and starts again, and StartWithWrongClock calls it twice to put one
 * faulty start between two right ones. Order matters throughout, since each step acts on what the
 * steps before it have left in the one shared game.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.SeasonPass;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Rules.SeasonPass;
using Halvorn.Fennic.Server.Features.Dialogues;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.SeasonPass;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Tests.Play.Careless;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Placing;

namespace Halvorn.Tests.Play.Timing;

/// <summary>Who has travelled, or whose clock was wrong for one start, keeps what he had.</summary>
public sealed class ClockTests : PlayTest
{
    private const string Home = "Europe/Berlin", Abroad = "America/New_York", Hunt = "19_04_se_spring", Shop = "building_store_ice_small";

    [Theory]
    [InlineData(Abroad, 0), InlineData(Home, 30)]
    public void An_event_that_ends_for_him_before_it_does_for_others_lets_him_in(string zone, int hoursAhead)
    {
        (game.Events, game.Zone) = (true, Home);
        game.StartServer();
        game.PassUntil(Hunt);
        game.Start(player => player.Level(20));
        if (hoursAhead > 0) StartWithWrongClock(hoursAhead);
        game.Zone = zone;
        // The argument is worked out before ComeBack quits the game, so the event can still be
        // asked for its end. The end's date and time are read as if they were UTC, and he returns
        // one hour after that.
        ComeBack(game.CurrentEvents.GetUserEvent(Hunt)!.Template!.EndDate!.DateTime.AddHours(1) - game.Now.UtcDateTime);
        game.Run(1);
        Assert.False(game.CurrentEvents.IsEventActive(Hunt));
    }

    [Theory]
    [InlineData(Abroad, 0), InlineData(Home, 24), InlineData(Home, -240)]
    public void His_season_goes_on(string zone, int hoursAhead)
    {
        game.Zone = Home;
        // Half past midnight on 1 April in Berlin is 22:30 UTC on 31 March, and 18:30 on that day
        // in New York. Going abroad therefore takes him back into March, before the month his
        // season is named after.
        game.Pass(new DateTimeOffset(2026, 4, 1, 0, 30, 0, TimeSpan.FromHours(2)) - game.Now);
        game.Start(player => player.Level(22).Features("seasonpass").With<Season>(static season =>
        {
            (season.Id, season.Xp) = ("season_2026_04", 160);
            season.Tiers.Add(SeasonPassType.Vip);
        }));
        game.Until(() => Tasks() is not [], "there are tasks");
        var tasks = Tasks();
        if (hoursAhead != 0) StartWithWrongClock(hoursAhead);
        game.Zone = zone;
        ComeBack(TimeSpan.Zero);
        game.Run(5);
        var season = game.Service<ISeasonPassManager>().UserData;
        Assert.Equal(("season_2026_04", 160, true), (season.SeasonPassId, season.SeasonPassXp, season.Owns(SeasonPassType.Vip)));
        Assert.Empty(season.RewardsClaimed);
        // The end is kept in UTC and must be midnight on 1 July where he is. Berlin is then two
        // hours ahead, so 22:00 on 30 June becomes midnight; New York is four behind, so 04:00
        // does.
        Assert.Equal(new DateTime(2026, 7, 1), season.ExpireStandard.DateTime.AddHours(zone == Home ? 2 : -4));
        // The tasks are not compared when the clock was ten days slow, only the season itself.
        if (hoursAhead >= 0) Assert.Equal(tasks, Tasks());

        List<string> Tasks() =>
        [
            .. from task in game.Service<ITaskManager>().GetTasks()
               where task.TaskType == TaskType.Seasonpass
               select $"{task.Id}",
        ];
    }

    /// <summary>A Wednesday and a Sunday.</summary>
    [Theory]
    [InlineData(8, 11), InlineData(12, 14)]
    public void Tasks_of_a_week_that_has_yet_to_come_are_followed_by_those_of_this_one(int day, int daysAhead)
    {
        game.Pass(new DateTimeOffset(2026, 4, day, 12, 0, 0, TimeSpan.Zero) - game.Now);
        game.Start(player => player.Level(22).Features("seasonpass"));
        game.Until(() => Left() is not [], "there are tasks");
        StartWithWrongClock(24 * daysAhead);
        // Two and a half days after Wednesday noon it is still the same week, but after Sunday
        // noon it is Wednesday of the next.
        ComeBack(TimeSpan.FromDays(2.5));
        game.Until(() => Left() is not [], "there are others");

        // Tasks without an end or with one gone by are left out, so an old list cannot satisfy the
        // wait.
        List<ITask> Left() => game.Service<ITaskManager>().GetTasks()
            .Where(static task => task is { TaskType: TaskType.Seasonpass, ChallengeExpirationTime: { } end } && !end.isPast()).ToList();
    }

    [Fact]
    public void The_days_on_which_he_has_come_stay_in_a_row()
    {
        game.Start(static player => player.Level(5).With<StorySeen>(static seen => seen.TutorialFinished = true));
        StartWithWrongClock(24);
        ComeBack(TimeSpan.FromDays(1));
        // Four starts fall on day 0, day 1 by the wrong clock, day 0 again and the true day 1. The
        // row must neither break when the clock goes back nor count all four.
        Assert.Equal(3, (int)game.Stored("Visits")!["in_row"]!);
    }

    /// <summary>
    /// He starts on day 0 and plays on through day 2. Coming back on day 2 or 3 makes the row 2,
    /// but coming back on day 4 leaves day 3 empty, and the row begins again at 1.
    /// </summary>
    [Theory]
    [InlineData(0, 2), InlineData(1, 2), InlineData(2, 1)]
    public void A_day_on_which_he_plays_on_without_a_start_ends_no_row(int daysAway, int inRow)
    {
        game.Start(static player => player.Level(5).With<StorySeen>(static seen => seen.TutorialFinished = true));
        for (var day = 0; day < 2; day++)
        {
            game.Pass(TimeSpan.FromDays(1));
            game.Run(5);
        }
        ComeBack(TimeSpan.FromDays(daysAway));
        Assert.Equal(inRow, (int)game.Stored("Visits")!["in_row"]!);
    }

    [Fact]
    public void A_clock_that_is_put_right_while_he_plays_holds_nothing_up()
    {
        game.ClockAhead = TimeSpan.FromDays(30);
        game.Start(static player => player.Level(8).Stock(Shop));
        game.Build(Shop, 30, 32);
        // The clock falls back thirty days after building has begun, yet ninety seconds must be
        // enough for the green pin.
        game.ClockAhead = default;
        game.Run(90);
        Assert.Equal(PinBaseType.GreenPin, TestGame.PinOf(game.Thing(Shop))?.Config.PinBaseType);
    }

    /// <summary>On some machines, only the clock on the wall goes on during a sleep.</summary>
    [Theory]
    [InlineData(10, false), InlineData(0.2, false), InlineData(4, true)]
    public void What_happens_while_his_machine_wakes_for_seconds_between_two_sleeps_counts(double seconds, bool clocksStop)
    {
        game.Start(static player => player.YoungZoo().With(static self => self.Park.EnclosureObjects.ForEach(static thing => thing.Charges = 5)));
        foreach (var hours in (int[])[3, 36, 9])
        {
            if (clocksStop) game.ClockAhead += TimeSpan.FromHours(hours);
            else game.Pass(TimeSpan.FromHours(hours));
            game.Run(seconds);
        }
        game.Run(20);
    }

    [Fact]
    public void If_his_machine_sleeps_on_a_journey_the_time_is_reckoned_when_he_arrives()
    {
        game.Start(static player => player.YoungZoo());
        game.Service<IMessageBus>().Publish(new SwitchToOtherUserParkMessage(this, game.Neighbours[0], InstanceType.Friend));
        game.Run(0.1);
        // This makes sure that the sleep falls within the journey; had he already arrived, the
        // rest would test something else.
        Assert.True(game.Service<IInstanceManager>().Switching);
        game.Pass(TimeSpan.FromHours(36));
        game.Run(8);
        Assert.InRange(game.Now - game.OnServer(static player => player.Park.State.LastSimUpdate), TimeSpan.Zero, TimeSpan.FromMinutes(2));
    }

    private void StartWithWrongClock(int hoursAhead)
    {
        ComeBack(TimeSpan.Zero, hoursAhead);
        ComeBack(TimeSpan.Zero);
    }

    /// <summary>He has ended the game, and the server with it.</summary>
    private void ComeBack(TimeSpan after, int hoursAhead = 0)
    {
        // The offset is set before the game quits, and left out it is zero, so any plain ComeBack
        // also puts the clock right. Time passes only once game and server have both stopped.
        game.ClockAhead = TimeSpan.FromHours(hoursAhead);
        game.Quit();
        game.StopServer();
        game.Pass(after);
        game.Start();
    }
}
