using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Tests.Play.Story;

/// <summary>
/// A new player plays the story, and leaves a picture of each task. With FENNIC_STORY=all he comes back after the first day, every few hours
/// until he has reached level 15.
/// </summary>
public sealed class StoryTests : PlayTest
{
    private static readonly string[] EndOfFirstDay = ["quest_13_office", "quest_15_land", "quest_18_water"];

    [Fact]
    public void A_new_player_is_led_from_the_box_with_the_fennec_to_his_first_piece_of_land()
    {
        game.Intro = game.Tutorial = game.Story = game.Guidance = game.Visitors = game.AutoZoom = true;
        game.Achievements = game.DailyTasks = game.Events = game.NeighbourLife = true;
        var player = new Newcomer(game);
        player.Arrive();
        Assert.False(IsOpen(UnlockableFeature.Shop));
        Assert.All(game.Things("deco_tree_birch"), static birch => Assert.Null(TestGame.PinOf(birch)));

        player.PlayThrough("quest_08_rabbits");
        // His first day isn't over, but he doesn't get the opening again.
        game.Restart();
        player.PlayThrough(EndOfFirstDay);
        Assert.True(IsOpen(UnlockableFeature.Shop));
        game.Agree();

        game.Restart();
        Assert.True(game.Service<IUserManager>().User.TutorialFinished);
        if (Environment.GetEnvironmentVariable("FENNIC_STORY") == "all") player.PlayOn(until: () => player.Level >= 15, mostVisits: 60);
    }

    private bool IsOpen(UnlockableFeature feature) => game.Service<IUnlockManager>().IsFeatureUnlocked(feature);
}
