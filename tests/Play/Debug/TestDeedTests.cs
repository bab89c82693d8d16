/*
 * Checks debug deeds that change the player's lasting state: skipped building time, rewards and
 * made-up friends. Time and rewards go through the debug pages, while the made-up players come
 * from commands executed directly. Each test restarts the game and looks again, so a change that
 * only lived in the session would fail. Site and Benches ask the running game at each read and
 * therefore serve both sessions.
 */
using Halvorn.Fennic.Debug;
using Halvorn.Fennic.Debug.Commands;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Tests.Play.Placing;

namespace Halvorn.Tests.Play.Debug;

public sealed class TestDeedTests : PlayTest
{
    private const string Ice = "building_store_ice_large", Bench = "product_deco_bench_wood";

    public TestDeedTests() => game.Tester = true;

    [Fact]
    public void Skipped_time_finishes_what_is_being_built()
    {
        game.Start(player => player.Level(8).Stock(Ice));
        game.Build(Ice, 28, 30);
        Assert.False(Site.CompletionTime!.isPast());
        // Kept before the skip, because the skip shows in the completion time itself: 480 minutes
        // bring it exactly eight hours forward.
        var end = Site.CompletionTime!.DateTime;
        game.OpenPage("UserInfo");
        game.Fill("time to skip (1 - 1440 minutes): ", "480");
        game.Press("Skip time");
        Assert.Equal(end.AddMinutes(-480), Site.CompletionTime!.DateTime);
        game.ClosePanel();
        game.Run(5);
        // Holds only if no more than the skipped eight hours were left to build, apart from the
        // few seconds run here.
        Assert.True(Site.CompletionTime!.isPast());
        game.Restart();
        Assert.True(Site.CompletionTime!.isPast());
    }

    [Fact]
    public void Any_reward_can_be_had_and_any_condition_watched()
    {
        game.Start();
        var (xp, diamonds) = (game.Xp, game.Diamonds);
        game.OpenPage("Conditions");
        game.Fill("Filter:", "itemsold");
        game.Press("ItemSoldCondition");
        game.Press("Create Condition");
        game.Fill("Filter:", "xpcollected");
        game.Press("XpCollectedCondition");
        game.Press("Create Condition");
        // The page shows -1 until the progress is asked for. After the refresh below, neither of
        // the two conditions may still show it.
        Assert.True(game.PanelShows("Backend Progress: -1"));

        game.OpenPage("Actions");
        // Pressed before this test has picked an action. The exact totals in Check show that it
        // adds nothing to them.
        game.Press("Execute Action");
        Reward("AddProductAction", ("ProductId:", Bench), ("Amount:", "3"));
        game.Picture("debug-action");
        Reward("GrantXpAction", ("Amount:", "7"));
        Reward("GrantBalanceAction", ("Amount:", "100"), ("Currency:", "premium"));
        game.Run(3);
        Check();

        game.OpenPage("Conditions");
        game.Press("Refresh Backend Progress");
        game.Run(3);
        game.Picture("debug-conditions");
        Assert.False(game.PanelShows("Backend Progress: -1"));
        game.ClosePanel();
        game.Restart();
        Check();

        // Exact totals: the warehouse held no such bench at the start, and the currency "premium"
        // arrives as diamonds.
        void Check() => Assert.Equal((3, xp + 7, diamonds + 100), (Benches, game.Xp, game.Diamonds));
    }

    [Fact]
    public void Players_can_be_made_up()
    {
        game.Start();
        new DebugCommand(new GenerateUserDebugCommand("Tess", asFriend: true)).Execute();
        new DebugCommand(new GenerateUserWithGuildDebugCommand("Till")).Execute();
        game.Run(3);
        game.Restart();
        Assert.Contains(game.Service<IFriendsManager>().Friends, static friend => friend.Name == "Tess");
    }

    private EntityConstructionModule Site => game.Thing(Ice).GetModule<EntityConstructionModule>()!;

    /// <summary>
    /// A bench that the warehouse doesn't know counts as zero.
    /// </summary>
    private int Benches => game.Service<IProductManager>().GetWarehouse().GetProduct(Bench)?.Count ?? 0;

    /// <summary>
    /// The order matters: the filter brings the action into view, the press picks it, and only then
    /// are there fields for its values. The action runs last, with what was filled in.
    /// </summary>
    private void Reward(string action, params (string Label, string Text)[] values)
    {
        game.Fill("Filter:", action);
        game.Press(action);
        foreach (var (label, text) in values) game.Fill(label, text);
        game.Press("Execute Action");
    }
}
