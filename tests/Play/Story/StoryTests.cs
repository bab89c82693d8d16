using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Tests.Play.Story;

/// <summary>
/// A new player plays the story, and leaves a picture of each task. With FENNIC_STORY=all he comes back after the first day, three times a day
/// until it is told. After each visit he keeps a copy of his game in "artifacts/story"; FENNIC_STORY=artifacts/story/012 goes on after the twelfth.
/// </summary>
public sealed class StoryTests : PlayTest
{
    private const string Last = "quest_90_diary";

    /// <summary>So many copies are kept of the last visits.</summary>
    private const int Recent = 15;

    private static readonly string[] EndOfFirstDay = ["quest_13_office", "quest_15_land", "quest_18_water"];

    private static readonly string? Wish = Environment.GetEnvironmentVariable("FENNIC_STORY");

    private readonly Newcomer player;

    public StoryTests()
    {
        game.Intro = game.Tutorial = game.Story = game.Guidance = game.Visitors = game.AutoZoom = true;
        game.Achievements = game.DailyTasks = game.Events = game.NeighbourLife = true;
        game.FrameRate = 5;
        player = new(game);
    }

    private static string Copies =>
        HasCopy ? Path.GetFullPath(Path.GetDirectoryName(Wish)!, Path.GetDirectoryName(TestGame.Artifacts)!) : Path.Combine(TestGame.Artifacts, "story");

    public static bool HasCopy => Wish is not (null or "" or "all");

    [Fact]
    public void A_new_player_is_led_from_the_box_with_the_fennec_to_his_first_piece_of_land()
    {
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
        if (Wish == "all") PlayOn(visit: 1);
    }

    [Fact(Skip = "It goes on from a copy.", SkipUnless = nameof(HasCopy))]
    public void He_comes_back_until_the_story_is_told()
    {
        game.GoOnFrom(Path.Combine(Copies, Path.GetFileName(Wish!)));
        game.Seed = int.Parse(Path.GetFileName(Wish!));
        player.ComeBack();
        PlayOn(game.Seed + 1);
    }

    private void PlayOn(int visit) => player.PlayOn(until: () => player.HasRewardOf(Last), mostVisits: 400, Keep, visit);

    private void Keep(int visit)
    {
        game.Keep(Path.Combine(Copies, $"{visit:000}"));
        // Of the older ones, every tenth is enough.
        if ((visit - Recent) % 10 != 0 && Path.Combine(Copies, $"{visit - Recent:000}") is var old && Directory.Exists(old))
            Directory.Delete(old, recursive: true);
        // Another day brings other luck, and the same one to whoever goes on from the copy.
        game.Seed = visit;
    }

    private bool IsOpen(UnlockableFeature feature) => game.Service<IUnlockManager>().IsFeatureUnlocked(feature);
}
