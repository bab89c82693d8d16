/*
 * Plays the log window against a journal that is written straight into the saved player. Each test
 * starts the game once for the server's clock, fills the journal during a restart, since entries
 * are dated back from that clock, and then calls Open. From there the entries come in pages, by
 * the arrow or by the filter, and the tests compare them with the messages that Reached spells
 * out.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Progress.SystemLog;
using Halvorn.Fennic.Server.Features.SystemLog;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Tests.Play.SystemLog;

public sealed class SystemlogTests : PlayTest
{
    private ISystemlog Log => game.Service<ISystemlog>();
    private IconButton NextArrow => game.Host.World.FindAll<IconButton>().Single(button => button.Icon == "arrow-right");

    [Fact]
    public void The_player_pages_back_to_his_first_level_past_entries_that_cannot_be_read()
    {
        game.Start();
        var now = game.OnServer(player => player.Now);
        game.Restart(player => player.With<Journal>(journal =>
        {
            // Two levels at a time, so that a page ends in the middle of a second.
            for (var level = 2; level <= 37; level++)
            {
                // Whole-number division gives levels in pairs the same time: 2 and 3 lie 29 hours
                // back, 36 and 37 lie 12 hours back.
                var time = now.AddHours(level / 2 - 30);
                journal.Add(time, "level_up", new { level });
                // Together with the unknown kind below, this makes 38 entries of which 36 can be
                // read, so the final list runs from 37 down to 2 without a gap.
                if (level == 36) journal.Add(time, "level_up", new { level = "many" });
                if (level == 37) journal.Add(time, "moon_landing", new { });
            }
        }));
        Open();
        Assert.True(game.Shows(Reached(37)));
        Assert.Equal(14, Log.Entries.Count());
        game.Picture("systemlog");

        // It stays under the pointer while more pages come in.
        var arrow = game.SpotOn(NextArrow)!.Value;
        for (var page = 1; page < 6; page++)
        {
            game.Player.Click(arrow);
            game.Run(1);
            // The levels awaited are 30, 23, 16, 9 and 2, so the fifth click reaches the oldest
            // entry and the arrow must then be dead.
            game.Until(() => game.Shows(Reached(37 - 7 * page)), "the next page is there");
        }
        Assert.False(NextArrow.Interactable);
        Assert.Equal(Enumerable.Range(2, 36).Reverse().Select(Reached), Log.Entries.Select(Log.GetMessage));

        game.Click("FilterGroup");
        game.Run(0.5);
        game.Picture("systemlog-filter");
        game.Click("Option");
        game.Run(0.5);
        Assert.True(game.Shows("There is nothing to read here yet."));
    }

    [Fact]
    public void A_page_that_was_asked_for_before_the_log_was_cleared_is_not_shown_twice()
    {
        game.Start();
        var now = game.OnServer(player => player.Now);
        game.Restart(player => player.With<Journal>(journal => journal.Add(now.AddHours(-1), "level_up", new { level = 2 })));
        // This request is still under way when the window asks for its own first page. Both
        // answers carry the same entry.
        Log.GetSystemlog(now.ToUnixTimeSeconds(), 15);
        Open();
        Assert.Single(Log.Entries);
    }

    [Fact]
    public void Who_looks_for_his_levels_finds_them_behind_any_number_of_tasks()
    {
        game.Start();
        var now = game.OnServer(player => player.Now);
        game.Restart(player => player.With<Journal>(journal =>
        {
            for (var level = 2; level <= 9; level++) journal.Add(now.AddDays(level - 20), "level_up", new { level });
            // The tasks lie between 299 and 70 minutes back, all newer than the levels, which are
            // 11 to 18 days old.
            for (var task = 1; task <= 230; task++)
                journal.Add(now.AddMinutes(task - 300), "task", new { id = "quest_03_hungry", status = "redeemed" });
        }));
        Open();
        game.Click("FilterGroup");
        game.Run(0.5);
        // All are chosen, and he doesn't want to read of tasks.
        game.Click(game.Host.World.FindAll<Control>().Where(static row => row.Object.Name == "Option").ElementAt(1));
        game.Until(() => game.Shows(Reached(9)), "his levels are there");
        game.Run(1);
        game.Picture("systemlog-levels");
        Assert.True(game.Shows(Reached(3)));
    }

    private static string Reached(int level) => $"You have reached level {level}.";

    private void Open()
    {
        game.Service<IMessageBus>().Publish(new Navigate(this, typeof(SystemlogWindow)));
        game.Run(1);
        // Waits for an entry, so the journal must hold at least one that can be read.
        game.Until(Log.Entries.Any, "the first page is there");
        game.Run(0.5);
    }
}
