/*
 * Leads the player from the icon in the park through shuffling, picking and reward to the sale,
 * and moves the clock with Pass to reach the next or the last cycle. The waiting times come from
 * the manager behind Shells, so no length of a cycle is written down here. In an ordinary cycle
 * the chosen shell's offer costs DiscountedPrice, in the last one what is left costs Price.
 * Results are read from the manager, the screen and the player's diamonds and goods.
 */
using System.Numerics;
using Halvorn.Engine.Input;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Games.ShellGame;
using Halvorn.Fennic.Games.ShellGame.Views;
using Halvorn.Fennic.Server.Features.ShellGame;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Shop;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Play.ShellGame;

/// <summary>The player follows the shells, picks one, and buys what lay beside its reward.</summary>
public sealed class ShellGameTests : PlayTest
{
    private IShellgameManager Shells => game.Service<IShellgameManager>();

    [Fact]
    public void A_shell_is_picked_once_in_a_cycle()
    {
        game.Start(player => player.Level(25).Diamonds(100).Features("shellgame"));
        game.Click("ShellgameIcon");
        game.Run(1);
        game.Picture("shellgame-start");
        game.Click("Shuffle!");
        game.Run(5);
        game.Picture("shellgame-shuffling");
        game.Until(() => game.Shows("Which one is it?"), "the shells lie still");
        game.Picture("shellgame-pick");
        var cups = game.Host.World.Find<ShellgameCupsDisplay>()!.Cups;
        // Takes one pixel from the middle of each cup's button. Rows of the picture count from the
        // top and the pixels of the canvas from the bottom, hence the subtraction: in a picture
        // 720 high, a middle at 200 is read at row 520.
        using (var picture = game.Host.Picture())
        {
            // All three are to be seen, wherever they have gone.
            var colours = cups.ConvertAll(cup => cup.Button.ToPixels(new Vector2(cup.Button.Width, cup.Button.Height) / 2))
                .ConvertAll(middle => picture.GetPixel((int)middle.X, picture.Height - (int)middle.Y));
            // Red has to lead green by more than 50: 180 over 120 passes, 170 over 120 does not.
            Assert.All(colours, colour => Assert.True(colour.Red > colour.Green + 50, $"{colour} is no shell."));
        }
        var plates = game.Host.World.Find<BalanceWidget>()!;
        var before = (plates.Coins.Amount, plates.Diamonds.Amount);
        game.Click(cups[1].Button);
        // Stops while the shell is still opening. The plates must not have moved yet, or they
        // would give the reward away before it is shown.
        game.Run(1.6);
        game.Picture("shellgame-open");
        Assert.Equal(before, (plates.Coins.Amount, plates.Diamonds.Amount));
        game.Until(() => game.Shows("This is yours"), "the reward is shown");
        var shell = Shells.SelectedShell!;

        game.Restart();
        game.Click("ShellgameIcon");
        game.Run(1);
        game.Picture("shellgame-results");
        Assert.Equal(shell.ShellId, Shells.SelectedShell!.ShellId);
        // Asks the server directly, past the window, because the rule of one shell in a cycle has
        // to hold there as well.
        var server = game.Server.Services.GetRequiredService<ShellPlay>();
        game.Refuses("opened in this cycle", player => server.OpenShell(player, shell.ShellId, null));

        game.Click($"{shell.DiscountedPrice}");
        game.Answer("Yes");
        Assert.Equal(100 - shell.DiscountedPrice, game.Diamonds);
        // Held puts "product_" in front of the name itself, so it is cut off here: "product_abc"
        // becomes "abc". The comparison with the bare amount needs a player who held none of it
        // before.
        Assert.Equal(shell.Offer.Amount, game.Held(shell.Offer.ProductId["product_".Length..]));
        game.Picture("shellgame-bought");
        game.Run(2);
        Assert.False(game.CanClick("ShellgameIcon"));
    }

    [Fact]
    public void Who_leaves_while_the_shells_open_finds_everything_when_he_comes_back()
    {
        game.Start(player => player.Level(25).Features("shellgame"));
        game.Click("ShellgameIcon");
        game.Click("Shuffle!");
        game.Until(() => game.Shows("Which one is it?"), "the shells lie still");
        game.Click(game.Host.World.Find<ShellgameCupsDisplay>()!.Cups[2].Button);
        // Leaves right after the pick, before the reward is shown. It must not pop up in the park,
        // but has to wait until the window is opened again.
        game.Player.Press(Key.Escape);
        game.Run(4);
        Assert.False(game.Shows("This is yours"));
        game.Click("ShellgameIcon");
        game.Until(() => game.Shows("This is yours"), "the reward is shown");
        game.Run(1);
        game.Picture("shellgame-back");

        game.Player.Press(Key.Escape);
        game.Pass(TimeSpan.FromSeconds(Shells.TimeUntilNextCycle + 1));
        game.Run(2);
        game.Click("ShellgameIcon");
        game.Until(() => game.CanClick("Shuffle!"), "the next shells are there");
    }

    [Fact]
    public void Who_is_still_watching_the_shells_when_the_last_cycle_begins_is_told()
    {
        game.Start(player => player.Level(25).Features("shellgame"));
        game.Click("ShellgameIcon");
        // Two seconds are left, and the shuffling takes longer, so the last cycle begins while the
        // shells still move. The late pick must then open nothing.
        game.Pass(TimeSpan.FromSeconds(Shells.TimeUntilLastCycle - 2));
        game.Click("Shuffle!");
        var cup = game.Host.World.Find<ShellgameCupsDisplay>()!.Cups[1];
        game.Until(() => cup.Button.Interactable, "the shells lie still");
        cup.Select();
        game.Until(() => !game.Shows("Shell game"), "the window has closed");
        game.Picture("shellgame-too-late");
        Assert.True(game.Shows("Just too late"));
        Assert.Empty(Shells.GetOpenedShellsForActiveShellgame());
    }

    [Fact]
    public void Who_says_yes_as_the_next_cycle_begins_pays_what_he_was_asked_for()
    {
        game.Start(player => player.Level(25).Diamonds(100).Features("shellgame"));
        // Opens the shell through the manager, which spares this test the shuffling and the pick.
        Shells.OpenShell(Shells.ActiveShellgame!.Shells[0]);
        game.Click("ShellgameIcon");
        var shell = Shells.SelectedShell!;
        game.Click($"{shell.DiscountedPrice}");
        game.Popup<StandardNotification>();
        // The question is already on the screen when the cycle ends. The shell was kept in a
        // variable before, so the price compared below is the one the player saw, not one of the
        // next cycle.
        game.Pass(TimeSpan.FromSeconds(Shells.TimeUntilNextCycle));
        EpochTime.UpdateNow();
        game.Answer("Yes");
        game.SendBatch();
        Assert.Equal(100 - shell.DiscountedPrice, game.Diamonds);
    }

    [Fact]
    public void In_the_week_in_which_summer_time_begins_the_game_ends_when_the_server_begins_the_next_one()
    {
        game.Zone = "Europe/Berlin";
        // Passes the difference to the present, so the clock stands at 23:58 in Berlin whatever it
        // showed before. Five minutes later it is 00:03, and the game has to be over. An end at
        // midnight reckoned with the winter offset of one hour would come at 01:00, and a game
        // would still be active.
        game.Pass(new DateTimeOffset(2026, 4, 2, 23, 58, 0, TimeSpan.FromHours(2)) - game.Now);
        game.Start(player => player.Level(25).Features("shellgame"));
        game.Pass(TimeSpan.FromMinutes(5));
        game.Run(1);
        Assert.Null(Shells.ActiveShellgame);
    }

    [Fact]
    public void The_last_cycle_sells_what_is_left()
    {
        game.Start(player => player.Level(25).Diamonds(100).Features("shellgame"));
        // Has to be read before Quit, while the manager is there; the time then passes without the
        // player, to a minute into the last cycle.
        var wait = Shells.TimeUntilLastCycle;
        game.Quit();
        game.Pass(TimeSpan.FromSeconds(wait + 60));
        game.Start();
        game.Click("ShellgameIcon");
        game.Run(1);
        game.Picture("shellgame-last");
        foreach (var shell in Shells.ActiveShellgame!.Shells)
        {
            game.Click($"{shell.Price}");
            game.Answer("Yes");
        }
        game.Until(() => !game.Shows("Shell game"), "everything is sold");
        Assert.Equal(100 - Shells.ActiveShellgame.Shells.Sum(static shell => shell.Price), game.Diamonds);
    }
}
