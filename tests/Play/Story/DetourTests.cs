/*
 * Puts a player into an awkward spot of the story and checks that he still gets on. Each entry of
 * Detours describes one spot; the theory prepares a player from it and hands him to
 * Newcomer.PlayOn, which plays until the wanted reward is his or the visits run out. Where the
 * entry has a Crash, Newcomer kills and restarts the game the first time that holds. A separate
 * test picks up the first enclosure during the tutorial.
 */
using Halvorn.Fennic.Guidance.Cutscenes;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Tests.Play.Dialogues;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Placing;

namespace Halvorn.Tests.Play.Story;

/// <summary>Whatever a player does instead of what he is asked for, the story goes on with him.</summary>
public sealed class DetourTests : PlayTest
{
    /// <summary>
    /// The key completes the name of the test and finds the entry again. Without a Goal, the reward
    /// of Next itself ends the detour: quest_06_company ends with its own, quest_15_land only with
    /// that of quest_19_trough.
    /// </summary>
    private static readonly Dictionary<string, Detour> Detours = new()
    {
        ["quits while somebody speaks"] = new("quest_06_company", Crash: static game => game.InDialogue),
        ["quits in the cutscene of the first day"] = new("quest_15_land", "quest_19_trough", Level: 5,
            Crash: static game => game.Service<ICutsceneManager>().IsCutscenePlaying),
        ["quits before he gets his reward"] = new("quest_07_daisies", Crash: static game =>
            game.Service<ITaskManager>().GetStartedTasks().Any(static task => task.IsFinishable)),
        ["quits while he is told of his new level"] = new("quest_08_rabbits", "quest_09_sweep", Level: 2,
            Crash: static _ => TestGame.FrontPopup is LevelUpNotification,
            Prepare: static player => player.With<Experience>(static experience => experience.Xp += 40)),
        ["has no coins before the first visitors come"] = new("quest_04_gates", "quest_05_till", Coins: 0),
        ["has spent all his coins"] = new("quest_11_lemonade", Level: 3, Coins: 0),
        ["has given all his animals away"] = new("quest_10_ball", Level: 2),
        ["has built what he is asked for"] = new("quest_11_lemonade", "quest_12_litter", Level: 3,
            Prepare: static player => player.Place("building_store_drink_small", 44, 28).Statistic("building_type_store_built", 1)),
    };

    /// <summary>
    /// Only the keys are handed over, as Detour is private and can't stand in the signature of a
    /// public test.
    /// </summary>
    public static TheoryData<string> Players => [.. Detours.Keys];

    [Theory, MemberData(nameof(Players))]
    public void The_story_goes_on_with_a_player_who(string detour)
    {
        var given = Detours[detour];
        game.Story = game.Guidance = game.Visitors = true;
        game.Start(player =>
        {
            player.Level(given.Level).Coins(given.Coins).FinishedBefore(given.Next);
            // Runs last, so that it adds to the prepared level and coins.
            given.Prepare?.Invoke(player);
        });
        var newcomer = new Newcomer(game) { IsHasty = true, Crash = given.Crash is { } crash ? () => crash(game) : null };
        // Three visits may end without the reward; the fourth has to bring it, or PlayOn fails.
        newcomer.PlayOn(until: () => newcomer.HasRewardOf(given.Goal ?? given.Next), mostVisits: 4);
        // Newcomer clears Crash when it strikes. If it is still set, the moment never came and the
        // detour hasn't been tested.
        Assert.Null(newcomer.Crash);
    }

    [Fact]
    public void The_first_enclosure_can_be_moved_to_a_path_before_there_are_any_to_lay()
    {
        game.Story = game.Tutorial = true;
        game.Start(player => player.WithoutEnclosures().Place("enclosure_steppe_small", 27, 40).FinishedBefore("quest_02_pip"));
        // The popup has to be there before it can be closed; otherwise it could open over the
        // enclosure that he reaches for.
        game.Until(() => game.Shows("OK"), "he reads what he is to do");
        game.ClosePopups();
        var enclosure = game.PickUp(game.Thing("enclosure_steppe_small"));
        Assert.Same(enclosure, game.Ghost);
    }

    /// <param name="Next">The task that he is about to get.</param>
    /// <param name="Goal">The one after which all is well, if another.</param>
    /// <param name="Level">His own.</param>
    /// <param name="Coins">What he has.</param>
    /// <param name="Prepare">What he has done.</param>
    /// <param name="Crash">When his game is gone.</param>
    private sealed record Detour(
        string Next, string? Goal = null, int Level = 1, long Coins = 2000, Action<PreparedPlayer>? Prepare = null,
        Func<TestGame, bool>? Crash = null);
}
