/*
 * Plays the treasure chest from the pin that calls the player to the reward he takes, and the wait
 * that follows. The chest is mostly placed ready in the park, its pin is clicked, the wheel is
 * turned, and the waits between follow pins and buttons rather than fixed times. Some tests serve
 * their own chest table before the start, with a single reward, so that the outcome is known.
 * Module, MinutesLeft and PinOver read the chest's state, and game.Agree closes most runs by
 * comparing game and server.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Features.TreasureChests;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Story;
using System.Text;

namespace Halvorn.Tests.Play.TreasureChests;

public sealed class TreasureChestTests : PlayTest
{
    private const string Chest = "building_treasure_chest";

    /// <summary>
    /// Looked up anew at each use, since a restart or the sale of the chest puts another object in
    /// its place.
    /// </summary>
    private TreasureChestModule Module => game.Thing(Chest).GetModule<TreasureChestModule>()!;

    [Fact]
    public void The_wheel_stops_at_the_treasure_and_the_next_one_takes_longer_until_it_is_paid_for()
    {
        game.Start(player => player.Level(10).Coins(1000).Diamonds(50).Place(Chest, 30, 30));
        var (coins, wait) = (game.Coins, Module.Template!.Times);
        game.Until(() => PinOver == PinBaseType.GreenPin, "the chest calls");
        game.Picture("chest-ready");
        game.ClickPin(game.Thing(Chest));
        var popup = game.Popup<TreasureChestWaitingPopup>();
        // The wheel can be turned only once the server has drawn the treasure, so the button is
        // waited for before the click.
        game.Until(() => popup.StartButton.Active, "the server has drawn");
        game.Picture("chest-wheel");
        game.Click("Turn the wheel");
        game.Run(1);
        game.Picture("chest-turning");
        game.Until(() => popup.CloseButton.Active, "the wheel has stopped");
        game.Picture("chest-won");
        game.Click("Take it");
        game.Until(() => !popup.IsOpen, "it is over");
        game.Agree();
        // After one opening the wait is the base and one increase: with 20 and 25 minutes, that
        // makes 45.
        Assert.Equal(wait.Base + wait.Increase, MinutesLeft);
        game.Until(() => PinOver == PinBaseType.TreasureChestTimerPin, "it fills again");
        game.Picture("chest-waiting");

        game.Restart();
        Assert.Equal(wait.Base + wait.Increase, MinutesLeft);
        // Counted after the treasure has been taken, so that diamonds won on the wheel do not
        // disturb the price of one.
        var diamonds = game.Diamonds;
        game.Until(() => PinOver == PinBaseType.TreasureChestTimerPin, "it still fills");
        game.ClickPin(game.Thing(Chest));
        game.Picture("chest-reset");
        game.Answer("Yes");
        Assert.Equal((diamonds - 1, true), (game.Diamonds, Module.IsFull));
        game.Agree();
        // Paying fills the chest and also sets its count of openings back to zero on the server,
        // so the next wait is short again.
        Assert.Equal(0, game.OnServer(player => player.Get<Fennic.Server.Features.Parks.Layer<Building>>("park_main").Objects
            .Single(building => building.TemplateId == Chest).TreasureChestsOpened));
    }

    [Fact]
    public void Experience_is_seen_to_arrive_when_the_wheel_has_stopped()
    {
        game.Serve("tables/chests.tsv", Encoding.UTF8.GetBytes(
            "id\tbase_minutes\tincrease_minutes\tmost_minutes\trewards\ndefault\t20\t25\t720\tGrantXpAction amount=40 weight=1"));
        game.Start(player => player.Level(10).Place(Chest, 30, 30));
        game.Until(() => PinOver == PinBaseType.GreenPin, "the chest calls");
        var plate = game.Host.World.Find<PlayerPlate>()!;
        var before = plate.Experience;
        game.ClickPin(game.Thing(Chest));
        game.Click("Turn the wheel");
        game.Until(() => game.CanClick("Take it"), "the wheel has stopped");
        // The wheel has stopped, but the plate must still show the old number; it may change only
        // when the reward is taken.
        Assert.Equal(before, plate.Experience);
        game.Click("Take it");
        game.Until(() => plate.Experience != before, "it has arrived");
    }

    /// <summary>
    /// The wait grows by 25 minutes for each opening from a base of 20, up to 720. Three openings
    /// give 95 minutes, while 500 would give 12,520 and are held at 720. Who has never opened one
    /// finds the new chest full.
    /// </summary>
    [Theory]
    [InlineData(0, 0), InlineData(3, 20 + 3 * 25), InlineData(500, 720)]
    public void Who_sells_his_chest_for_a_new_one_waits_no_less(int opened, int minutes)
    {
        // The openings are written both to the player's statistic and to the chest, as the chest
        // itself is sold in this test.
        game.Start(player => player.Level(10).Coins(1000).Statistic("default_treasure_chests_opened_total", opened)
            .Place<Building>(Chest, 30, 30, chest => (chest.LastTreasureChest, chest.TreasureChestsOpened) = (game.Now, opened)));
        game.Click(game.Thing(Chest));
        game.Click("icon_sale_item");
        game.Answer("Sell");
        game.OpenShop("Buildings", "Facilities");
        game.DragOut("Ida's treasure chest");
        game.Click(30, 30);
        game.Click("ConfirmButton");
        game.Run(1);
        game.Click("Close");
        game.Run(64);
        game.ClickPin(game.Thing(Chest));
        game.Run(1);
        // A little more than a minute has been played since the old chest was last opened, so 95
        // minutes have become 94. Max keeps the case of zero from going below it.
        Assert.Equal((opened == 0, Math.Max(0, minutes - 1)), (Module.IsFull, MinutesLeft));
        game.Agree();
    }

    [Theory]
    [InlineData("AddBoosterAction booster_id=booster_ingame amount=1", "pack")]
    [InlineData("AddRandomProductOfCategoryAction product_category=construction shop_category=flower amount=2", "surprise")]
    public void What_the_server_has_made_or_drawn_is_the_same_in_the_game(string treasure, string picture)
    {
        game.Serve("tables/chests.tsv", Encoding.UTF8.GetBytes(
            $"id\tbase_minutes\tincrease_minutes\tmost_minutes\trewards\ndefault\t20\t25\t720\t{treasure} weight=1"));
        game.Start(player => player.Level(10).Place(Chest, 30, 30));
        game.Until(() => PinOver == PinBaseType.GreenPin, "the chest calls");
        game.ClickPin(game.Thing(Chest));
        game.Click("Turn the wheel");
        game.Until(() => game.CanClick("Take it"), "the wheel has stopped");
        // Resting on a wedge brings up its explanation for the picture, before the treasure is
        // taken.
        game.Player.Point(game.Popup<TreasureChestWaitingPopup>().Wedges[2].Object.Find<Element>()!.ToPixels(new(40)));
        game.Run(0.6);
        game.Picture($"chest-{picture}");
        game.Click("Take it");
        game.Agree();
    }

    [Fact]
    public void The_butler_asks_for_the_chest_and_the_player_can_set_it_up()
    {
        // The story is switched on before the start, and all that comes before the quest counts as
        // finished, so play begins with the quest itself.
        game.Story = true;
        game.Start(player => player.Level(7).Coins(5000).FinishedBefore("quest_22_chest"));
        new Newcomer(game).PlayThrough("quest_22_chest");
        // Exactly one chest must stand in the park; none or two would both fail.
        Assert.True(game.Things(Chest) is [_]);
    }

    /// <summary>
    /// Rounded to the nearest minute, so the seconds a test takes do not matter while they stay
    /// under thirty: 44 minutes and 40 seconds still count as 45.
    /// </summary>
    private double MinutesLeft => Math.Round(Module.NextCollectTime!.GetRemainingSeconds() / 60.0);

    /// <summary>
    /// Null while no pin is over the chest, so the waits above simply go on until one appears.
    /// </summary>
    private PinBaseType? PinOver => TestGame.PinOf(game.Thing(Chest))?.Config.PinBaseType;
}
