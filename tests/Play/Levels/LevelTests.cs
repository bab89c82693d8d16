/*
 * Checks when experience counts and what new levels pay. A command counts at once, whereas GrantXp
 * with a place in the park sends the experience flying to the level bar and adds it on arrival.
 * Both flying tests therefore look at the player again some time after the expected moment.
 */
using System.Numerics;
using Halvorn.Fennic.Progress.Levels;

namespace Halvorn.Tests.Play.Levels;

public sealed class LevelTests : PlayTest
{
    private (int Level, long Xp, long Coins, long Diamonds) Player =>
        (game.Service<IUserLevelProvider>().Level!.Level, game.Service<IUserLevelProvider>().Level!.Xp,
            game.Coins, game.Diamonds);

    [Fact]
    public void New_levels_bring_their_rewards_once()
    {
        game.Start();
        var before = Player;
        new GrantFreeXpCommand(200).Execute();
        var after = Player;
        Assert.Equal((3, 200), (after.Level, after.Xp));
        Assert.Equal((before.Coins + 58 + 69, before.Diamonds + 4), (after.Coins, after.Diamonds));
        game.Until(() => game.Shows("Level 2!"), "the first new level is celebrated");
        game.Picture("level");
        game.Click("OK");
        game.Until(() => game.Shows("Level 3!"), "so is the second");

        game.Restart();
        Assert.Equal(after, Player);
        Assert.Equal(3, (int)game.Stored("Experience")!["level"]!);
    }

    [Fact]
    public void Experience_that_is_earned_in_the_park_counts_when_it_has_reached_the_level_bar()
    {
        game.NeedNotAgree("no command tells the server of this experience", about: "experience");
        game.Start();
        var levels = game.Service<IUserLevelProvider>();
        levels.GrantXp(30, new Vector3(25, 0, 20));
        // This grant is for show: its 500 must never reach the player.
        levels.GrantXp(500, new Vector3(28, 0, 20), onlyVisualize: true);
        game.Run(0.5);
        game.Picture("experience");
        Assert.Equal(0, Player.Xp);
        game.Until(() => Player.Xp == 30, "it has arrived");
        // Gives the 500 time to land as well, so that an addition by mistake would show.
        game.Run(2);
        Assert.Equal(30, Player.Xp);
    }

    [Fact]
    public void Experience_that_is_still_flying_when_the_park_is_left_counts_once()
    {
        game.NeedNotAgree("no command tells the server of this experience", about: "experience");
        game.Start(player => player.Park("park_nocta"));
        game.Service<IUserLevelProvider>().GrantXp(30, new Vector3(25, 0, 20));
        // Short enough for the 30 to be still in the air when the park changes.
        game.Run(0.2);
        game.Go("park_nocta");
        // Time for a flight that had survived the change to count a second time, which would make
        // 60.
        game.Run(2);
        Assert.Equal(30, Player.Xp);
    }
}
