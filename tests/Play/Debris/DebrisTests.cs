/*
 * Clears stumps and boulders through pins, menu and diamonds, and checks both the game and the
 * server behind it. Debris goes through a cycle for each layer: pay to begin, wait or pay to
 * hurry, then finish by hand; only the last layer removes it. Begin prepares the player and starts
 * the game, Finish waits for the pin that ends a layer, and Of and PinOver read the state of a
 * piece. Experience arrives with a delay, so the tests wait for it, while coins and diamonds are
 * compared at once.
 */
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using Halvorn.Core.Entities;
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Features.Debris;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Debris;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Tests.Play.Debris;

public sealed class DebrisTests : PlayTest
{
    /// <summary>Two layers of 90 coins and five minutes, and three layers. At once, a layer costs a diamond.</summary>
    private const string Stump = "debris_stump", Boulder = "debris_boulder";

    private long Xp => game.Service<IUserLevelProvider>().Level!.Xp;

    [Fact]
    public void Debris_goes_layer_by_layer_and_the_last_one_brings_experience_and_its_find()
    {
        // Has to be served before the game starts. With every chance at 100, the find of the last
        // layer is certain.
        game.Serve("tables/debris.tsv", AlwaysLucky());
        Begin(player => player.Coins(500).Diamonds(5).Place(Stump, 30, 30));
        var xp = Xp;
        game.ClickPin(game.Thing(Stump));
        // The toggle switches the question off, so the second layer further down begins with the
        // click on its pin alone.
        game.Click(game.Popup<StandardNotification>().Toggle);
        game.Picture("debris-start");
        game.Answer("Yes");
        Assert.Equal(410, game.Coins);
        game.Run(3);
        game.Click(game.Thing(Stump));
        game.Picture("debris-menu");
        Assert.True(game.Shows("Tree stump") && game.Shows("Layers left: 2"));

        game.Quit();
        // The five minutes of the first layer pass while the game is closed, so it is ready at the
        // next start.
        game.Pass(TimeSpan.FromMinutes(5));
        game.Start();
        Finish(game.Thing(Stump));
        game.Until(() => PinOver(Stump) == PinBaseType.RechargePin, "the next layer waits");
        // Layer counts the layers already cleared. The first of two brings no experience.
        Assert.Equal((1, xp), (Of(Stump).Data.Layer, Xp));

        game.ClickPin(game.Thing(Stump));
        Assert.Equal(320, game.Coins);
        game.Run(1);
        // Hurrying is still asked about in spite of the toggle, and costs one of the 5 diamonds.
        game.ClickPin(game.Thing(Stump));
        game.Picture("debris-accelerate");
        game.Answer("Yes");
        Finish(game.Thing(Stump));
        game.Until(() => game.Things(Stump) is [], "it is gone");
        game.Run(0.3);
        game.Picture("debris-gone");
        game.Until(() => Xp == xp + 15, "the experience has arrived");
        game.Agree();

        game.Restart();
        // Two layers cost 180 of the 500 coins, and the find brings 60 back: 380.
        Assert.Equal((380, 4, xp + 15, 0), (game.Coins, game.Diamonds, Xp, game.Things(Stump).Count));
    }

    [Fact]
    public void The_menu_does_all_that_the_pins_do()
    {
        Begin(player => player.Coins(500).Diamonds(5).Place(Stump, 30, 30));
        Choose(Icons.DEBRIS);
        game.Answer("Yes");
        Choose(Icons.ACCELERATE);
        game.Answer("Yes");
        // Hurrying only ends the wait. The layer still has to be finished by hand.
        Choose(Icons.ICON_FINISH);
        game.Until(() => Of(Stump).Data.Layer == 1, "a layer is gone");
        Assert.Equal((410, 4), (game.Coins, game.Diamonds));

        // The menu is opened anew for each step, because its choices depend on the state of the
        // debris.
        void Choose(string icon)
        {
            game.Click(game.Thing(Stump));
            game.Click(icon);
        }
    }

    [Fact]
    public void A_pin_that_is_dragged_finishes_all_that_are_ready_once_each()
    {
        Begin(player =>
        {
            // Forty years after the Unix epoch is long past, so all three are ready from the
            // start.
            foreach (var x in (int[])[28, 31, 34])
                player.Place<DebrisPile>(Stump, x, 30, pile => pile.Time = DateTimeOffset.UnixEpoch.AddYears(40));
        });
        game.LookAt(32, 31);
        game.Run(4);
        // The points are fixed before the drag, while every pin still stands. Finishing a layer
        // changes the pin.
        var way = game.Things(Stump).Select(thing => TestGame.PinOf(thing)!.Object.Find<Element>()!.ToPixels(new(28, 36))).ToList();
        game.Picture("debris-ready");

        game.Player.Point(way[0]);
        game.Player.Down(way[0]);
        // A first short step makes it a drag. The way then leads over all pins and back, so that
        // the first two are crossed twice.
        foreach (var pixel in (Vector2[])[Vector2.Lerp(way[0], way[1], 0.3f), way[1], way[2], way[1], way[0]]) game.Player.Point(pixel);
        game.Player.Up(way[0]);
        game.Run(4);

        Assert.All(game.Things(Stump), thing => Assert.Equal(1, thing.GetModule<DebrisDataProvider>()!.Data.Layer));
    }

    /// <summary>
    /// A layer costs a diamond at once. The boulder alone is 3; with four stumps of two layers it
    /// would be 11, and the discount makes it 10. The experience is 30 for the boulder and 15 for
    /// each stump, 90 in all.
    /// </summary>
    [Theory]
    [InlineData("Only this", 3, 30, 4), InlineData("All (5)", 10, 90, 0)]
    public void Diamonds_clear_one_or_all_at_once(string answer, int price, int earned, int left)
    {
        Begin(player => player.Diamonds(20).Place(Boulder, 30, 30).Place(Stump, 28, 34).Place(Stump, 33, 28).Place(Stump, 28, 28)
            .Place(Stump, 34, 33));
        var xp = Xp;
        game.Click(game.Thing(Boulder));
        game.Click("icon_obstacle_multiple");
        Assert.True(game.Popup<InstantCleanAllDebrisNotification>().DiscountPercent!.Object.Active);
        game.Picture("debris-at-once");
        game.Click(answer);
        Assert.Equal(20 - price, game.Diamonds);
        game.Until(() => Xp == xp + earned, "the experience has arrived");

        // The park's data and the things on the screen are counted separately, as one could be
        // cleared without the other.
        Assert.Equal(left, game.Service<IInstanceManager>().Own.ParkManager.ParkData!.Debris.Count);
        Assert.Equal(left, game.Things(Stump).Count + game.Things(Boulder).Count);
    }

    [Fact]
    public void What_the_server_refuses_stays_and_costs_nothing()
    {
        Begin(player => player.Diamonds(20).Place(Boulder, 30, 30));
        var xp = Xp;
        game.Expect("was refused");
        // Only the game's own template changes. It now offers 2 diamonds where the server wants 3,
        // which forces the refusal.
        Of(Boulder).Template.PriceInstant.Amount = 2;
        game.Click(game.Thing(Boulder));
        game.Click("icon_obstacle_multiple");
        game.Answer("Only this");
        game.Answer("OK");
        // The game must take back what it did ahead of the answer: diamonds, experience and the
        // pin.
        Assert.Equal((20, xp, PinBaseType.RechargePin), (game.Diamonds, Xp, PinOver(Boulder)));

        var coins = game.Coins;
        Of(Boulder).Template.Price!.Amount = 1;
        game.ClickPin(game.Thing(Boulder));
        game.Answer("Yes");
        // Sends the waiting request, so that the refusal has come before the check. A Time of null
        // means that no clearing is under way.
        game.SendBatch();
        Assert.Equal((coins, true), (game.Coins, Of(Boulder).Data.Time is null));
    }

    [Fact]
    public void Time_that_runs_out_while_the_player_is_asked_is_not_paid_for()
    {
        // Begin already runs for 3 seconds, so the 40 below are sure to use up the time while the
        // question is open.
        Begin(player => player.Diamonds(5).Place(Stump, 30, 30).With(him => him.Park.Debris[0].Time = him.Now.AddSeconds(40)));
        game.ClickPin(game.Thing(Stump));
        game.Popup<StandardNotification>();
        game.Run(40);
        game.Answer("Yes");
        Assert.Equal((5, PinBaseType.FinishCleanDebrisPin), (game.Diamonds, PinOver(Stump)));
    }

    [Fact]
    public void The_server_clears_nothing_early_twice_or_below_its_price()
    {
        // Both are filled while Begin prepares the player and may be used only after it.
        DebrisClearing server = null!;
        var id = "";
        Begin(player => server = player.Coins(100).Diamonds(1).Place<DebrisPile>(Stump, 30, 30, pile => id = pile.Id)
            .Feature<DebrisClearing>());
        game.Quit();
        Refused("Nobody is clearing", player => server.FinishCleanDebris(player, id));
        Refused("Nobody is clearing", player => server.AccelerateCleanDebris(player, id, Premium(1)));
        Refused("price has changed", player => server.InstantCleanDebris(player, id, Premium(1)));
        Refused("price has changed", player => server.InstantCleanAllDebris(player, Premium(1)));
        // Two diamonds are the right price for the stump, so this time the refusal is about the
        // player's single diamond.
        Refused("not enough", player => server.InstantCleanDebris(player, id, Premium(2)));

        // One diamond hurries an ordinary layer of five minutes, but it is below the price with
        // 3700 seconds left.
        game.OnServer(player => player.Park.DebrisWith(id).Time = player.Now.AddSeconds(3700));
        // The player has the 90 coins and offers the right price, so only the layer already begun
        // can be the reason.
        Refused("no layer to begin", player => server.StartCleanDebris(player, id, new BalancePrice(90)));
        Refused("still being cleared", player => server.FinishCleanDebris(player, id));
        Refused("price has changed", player => server.AccelerateCleanDebris(player, id, Premium(1)));
        // The game must still start with the state that the refusals have left.
        game.Start();

        static BalancePrice Premium(long amount) => new(amount, Currency.Premium);

        // The deed runs on the server's side and has to throw a Refusal. The text is matched too,
        // so a refusal for another reason fails the test.
        void Refused(string why, Action<Player> deed) =>
            Assert.Contains(why, game.OnServer(player => Assert.Throws<Refusal>(() => deed(player))).Message);
    }

    /// <summary>In a park without the brambles of the first day, and far from the next level.</summary>
    private void Begin(Action<PreparedPlayer> prepare)
    {
        game.Start(player => prepare(player.Level(20)));
        game.Run(3);
    }

    /// <summary>
    /// Takes the real table and changes nothing but the chances, for example "chance=5" to
    /// "chance=100", so that prices and times stay as the tests expect them.
    /// </summary>
    private static byte[] AlwaysLucky() => Encoding.UTF8.GetBytes(Regex.Replace(
        File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "content", "server", "tables", "debris.tsv")),
        @"chance=\d+", "chance=100"));

    /// <summary>
    /// Waits for the pin first, because a click before the layer is ready would hit the one that
    /// asks about hurrying.
    /// </summary>
    private void Finish(GameEntity thing)
    {
        game.Until(() => TestGame.PinOf(thing) is FinishCleanDebrisPin, "it is ready");
        game.ClickPin(thing);
    }

    private DebrisDataProvider Of(string template) => game.Thing(template).GetModule<DebrisDataProvider>()!;

    /// <summary>
    /// Null if the thing has no pin at the moment.
    /// </summary>
    private PinBaseType? PinOver(string template) => TestGame.PinOf(game.Thing(template))?.Config.PinBaseType;
}
