/*
 * Plants differences and failures in a game and reads what the game says when it is disposed of.
 * The tests make their TestGame themselves instead of deriving from PlayTest, because Dispose is
 * meant to throw: AllAreNamed calls it, catches the failure and looks for each pattern in the
 * message. Patterns are regular expressions and may match anywhere, in any order.
 */
using Halvorn.Core.Cells;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Sprites;
using Xunit.Sdk;

namespace Halvorn.Tests.Play.Harness;

/// <summary>The check at the end of each play test finds what is planted, and names it.</summary>
public sealed class AgreementTests
{
    [Fact]
    public void Each_difference_is_named_with_what_both_sides_hold()
    {
        var game = new TestGame();
        game.Start(player => player.Coins(500)
            .Place("deco_flower_daisy", 30, 30).Place("deco_bench_wood", 30, 32).Place("debris_stump", 30, 36));
        // Comes before anything is planted, so that what is found later is the test's own doing.
        game.Agree();
        game.OnServer(player => player.Get<Wallet>()[Currency.Default] = 499);
        game.OnServer(player => player.Get<Experience>().Xp = 7);
        // Second from the end is the daisy, as the bench was placed after it. The year in the
        // pattern is that of the test's clock plus one.
        game.OnServer(player => player.Park.Decorations[^2].WaterTime = player.Now.AddYears(1));
        game.OnServer(player => player.Park.Debris.RemoveAll(debris => debris.TemplateId == "debris_stump"));
        // From here on it is the game that is changed, and the server that knows nothing of it.
        game.Service<IProductManager>().GetWarehouse().AddProduct("product_deco_tree_oak", 2, true);
        game.Service<IStatistics>().IncrementStat("planted");
        // Moves only what is shown. The record stays at [30:32], which is why this turns up as a
        // place and not in the park.
        game.Thing("deco_bench_wood", 30, 32).Spatial.MoveTo(Cell.GetCell(31, 34));

        AllAreNamed(game,
            "balance default: the game has 500, the server has 499", "experience: the game has 0, the server has 7",
            @"park deco_flower_daisy \w+ WaterTime: .*2027", @"park debris_stump \w+: the game has it, the server has none",
            "warehouse product_deco_tree_oak: the game has 2, the server has none",
            "statistics planted: the game has 1", @"place of deco_bench_wood \w+: the game has \[31:34\].*the server has \[30:32\]");
    }

    [Fact]
    public void What_is_refused_or_missing_fails_a_test_that_does_not_expect_it()
    {
        var game = new TestGame();
        game.Start();
        new Nonsense().Execute();
        Loca.Get("no_text");
        IconUtils.GetIcon("no_icon");
        game.Host.World.Find<IconButton>()!.Icon = "no_sign";
        // Waited for, so that the failed load is known before the game is disposed of.
        game.Host.World.System<ModelStore>().Load("no_model").Wait();
        game.Service<ISoundManager>().PlaySound("no_sound");
        // The other way round: something is expected and never comes.
        game.Expect("no_surprise");

        AllAreNamed(game, "doNonsense.* refused", "no_text", "no_icon", "no_sign", "no_model", "no_sound", "no_surprise");
    }

    private static void AllAreNamed(TestGame game, params string[] patterns)
    {
        var told = Assert.Throws<FailException>(game.Dispose).Message;
        Assert.All(patterns, pattern => Assert.Matches(pattern, told));
    }

    /// <summary>
    /// Does nothing in the game and only carries a name that the server refuses.
    /// </summary>
    private sealed class Nonsense : AbstractCommand
    {
        public override string CommandName => "doNonsense";

        public override void ActionFailed(ExecutionBatchResult result) { }

        protected override void ExecuteCommand() { }

        protected override void AddTransferData(Dictionary<string, object?> data) { }
    }
}
