/*
 * Plays the later tasks with a Newcomer, in a zoo prepared to stand at the first of them. The
 * theory goes through a stretch task by task, raising the player's level between them where a task
 * needs it, and waits for each reward. The other test plays the mayor's ranks in one go.
 */
using Halvorn.Fennic.Server.Features.Tasks;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Play.Story;

/// <summary>
/// The later half of the story, in stretches that begin in a prepared zoo, each task at its own level. With FENNIC_STORY=all they are played
/// without gaps.
/// </summary>
public sealed class LaterStoryTests : PlayTest
{
    private const long Coins = 2_000_000;

    /// <summary>
    /// Fewer than the thirty visits of standstill that Newcomer bears, so this limit is what ends a
    /// task that is stuck.
    /// </summary>
    private const int MostVisits = 12;

    private static readonly (string First, string Last)[] All =
    [
        ("quest_48_flamingo", "quest_56_season"), ("quest_57_terrarium", "quest_62_letter"), ("quest_63_ocean", "quest_67_contest"),
        ("quest_68_ice", "quest_73_turtles"), ("quest_74_aquarium", "quest_78_gorilla"), ("quest_79_night", "quest_83_home"),
        ("quest_84_owl", "quest_89_moon"), ("quest_90_diary", "quest_90_diary"),
    ];

    /// <summary>
    /// Unless all are asked for, only the end of the first stretch is played.
    /// </summary>
    public static TheoryData<string, string> Stretches =>
        [.. Environment.GetEnvironmentVariable("FENNIC_STORY") == "all" ? All : [("quest_55_camel", "quest_56_season")]];

    public LaterStoryTests() => game.Tutorial = game.Story = game.Guidance = game.Visitors = true;

    [Theory, MemberData(nameof(Stretches))]
    public void Each_task_is_accepted_done_and_rewarded(string first, string last)
    {
        game.Start(player =>
        {
            player.InStoryAt(first).Coins(Coins).Diamonds(500);
            if (first == "quest_90_diary") player.AllButSteppe();
        });
        var player = new Newcomer(game) { IsHasty = true };
        // Newcomer takes up only tasks of this type, so he would never work for a row of another.
        var story = game.Server.Services.GetRequiredService<TaskTemplates>().Rows.Where(static row => row.Type == TaskType.Task).ToList();
        // The end of a range is exclusive, hence the + 1: a stretch from quest_90_diary to itself
        // has one task.
        foreach (var task in story[story.FindIndex(row => row.Id == first)..(story.FindIndex(row => row.Id == last) + 1)])
        {
            // Weeks go by.
            if (player.Level < task.Level) game.Restart(older => older.Level(task.Level).Coins(Coins));
            // Visits count from 1 again in each call, so every task has twelve of its own.
            player.PlayOn(until: () => player.HasRewardOf(task.Id), MostVisits);
        }
    }

    [Fact]
    public void The_mayor_gives_a_large_zoo_one_rank_after_the_other()
    {
        game.Start(player => player.InStoryAt("quest_90_diary", rank: "quest_105_mayor").AllButSteppe().Coins(Coins));
        var player = new Newcomer(game) { IsHasty = true };
        // A single call, so all the ranks share twelve visits.
        player.PlayOn(until: () => player.HasRewardOf("quest_110_mayor"), MostVisits);
    }
}
