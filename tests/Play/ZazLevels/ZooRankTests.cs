/*
 * Plays one step up the zoo's ladder, from the mayor's visit to a look at the window after a
 * restart. A table of tasks cut down to the zazlevel rows is served before the game starts, so
 * that watering one plant finishes the task for the next rank.
 */
using System.Text;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Progress.Tasks.Hud;
using Halvorn.Fennic.Progress.ZazLevels;

namespace Halvorn.Tests.Play.ZazLevels;

public sealed class ZooRankTests : PlayTest
{
    private const string Poppy = "deco_flower_poppy";

    private ZazLevelWindow Window => game.Host.World.Find<ZazLevelWindow>()!;

    [Fact]
    public void The_ladder_shows_the_task_for_the_next_rank_which_the_zoo_then_keeps()
    {
        ServeRanksForWatering();
        game.Start(player => player.Level(8).Watered().Place(Poppy, 31, 33).Finished("quest_101_mayor").Features("zazlevel"));
        game.Until(() => Window is { IsOpen: true }, "the mayor has come");
        game.Picture("zoo-rank");
        Assert.Equal(("Village zoo", false), (Window.ZoolevelText.Content, Window.NextZazLevelTaskInfoRoot.Active));
        var rungs = Window.Object.FindAllBelow<ZazLevelViewModel>().Take(3).ToList();
        // Three neighbouring rungs show the three states: passed, current and locked.
        Assert.Equal([true, true, true], [rungs[0].Unlocked!.Active, rungs[1].Current!.Active, rungs[2].Locked!.Active]);
        Window.OnCloseClicked();

        game.LookAt(31, 33);
        game.ClickPin(game.Thing(Poppy, 31, 33));
        game.Answer("Great!");
        game.Run(2);
        // The rank is read after a restart, so it shows what was kept and not what was in memory.
        game.Restart();
        Assert.Equal(2, game.Service<IZazLevelManager>().ZazLevel);
        game.Click(game.Host.World.Find<TaskPreviewWidget>()!.ZazLevelButton.FindBelow<IconButton>()!);
        game.Picture("zoo-rank-waiting");
        Assert.Contains("level 12", Window.NextZazLevelTaskInfoText.Content);
    }

    /// <summary>The mayor's tasks are the only ones that begin, and he asks for one watered plant.</summary>
    private void ServeRanksForWatering()
    {
        var rows = File.ReadLines(Path.Combine(AppContext.BaseDirectory, "content", "server", "tables", "tasks.tsv"))
            .Select(static line => line.Split('\t')).ToList();
        var ranks = rows.FindAll(static row => row[1] == "zazlevel");
        // The column is found by its name in the header row. Without that name IndexOf gives -1
        // and the assignment throws. The arrays are changed in place, so the join below sees it.
        foreach (var rank in ranks) rank[Array.IndexOf(rows[0], "conditions")] = "PlantsWateredCondition";
        var table = string.Join('\n', ranks.Prepend(rows[0]).Select(static row => string.Join('\t', row)));
        game.Story = true;
        game.Serve(Path.Combine("tables", "tasks.tsv"), Encoding.UTF8.GetBytes(table));
    }
}
