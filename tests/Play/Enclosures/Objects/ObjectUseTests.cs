/*
 * Plays the use of troughs, toys and ponds: filling them, letting animals use them up, and
 * collecting the experience they keep. Meadow prepares the common scene of three rabbits and one
 * object, and a test adds with Needing which needs are open. Held and PinOf then read the object's
 * data and pin. What an object earns stays in it until its pin is clicked or the object leaves the
 * park. The last test calls the server's features directly with requests that have to be refused.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Enclosures.Objects;
using Halvorn.Fennic.Server.Features.Needs;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Tests.Play.Needs;
using Halvorn.Tests.Play.Shop;
using Microsoft.Extensions.DependencyInjection;
using static Halvorn.Tests.Play.Enclosures.PreparedEnclosures;

namespace Halvorn.Tests.Play.Enclosures.Objects;

public sealed class ObjectUseTests : PlayTest
{
    private const string Rabbit = "animal_rabbit", Trough = "object_trough_grass", Toy = "object_toy_grass", Pond = "object_clean_grass";

    private long Xp => game.Service<IUserLevelProvider>().Level!.Xp;

    [Fact]
    public void A_filled_trough_feeds_the_animals_silently_and_keeps_the_experience_under_a_pin()
    {
        game.Start(player => Meadow(player, Trough).Needing(food: 0));
        game.Run(4);
        Assert.Equal(("icon_trog", "icon_need_food"), (PinOf(Trough), PinOf("enclosure_grass_small")));

        // Opens the refill menu by message rather than by a click, which a rabbit in front of the
        // trough could catch.
        game.Service<IMessageBus>().Publish(new ShowContextMenuMessage(this, typeof(RefillFeedingTroughContextMenu), game.Thing(Trough)));
        game.Run(1);
        game.Picture("trough-refill");
        game.Click("PremiumPrice");
        game.Run(0.5);
        // Filling it cost 30 of the 100 diamonds.
        game.Picture("trough-filled");
        // The need that was waiting has taken the first of ten helpings: three rabbits, three times 1 experience.
        Assert.Equal((9, 9, 70), (Held(Trough).Charges, Held(Trough).Xp, game.Balance(Currency.Premium)));
        Assert.True(game.Thing(Trough).GetModule<FeedingTroughModule>()!.HasVisualState("grass"));

        var called = false;
        // Subscribed after the refill, so that just the later meal is watched. It takes one more
        // charge, adds 9 experience to the 9 kept, and must not announce a changed need.
        game.Service<IMessageBus>().Subscribe<EnclosureNeedChangedMessage>(_ => called = true);
        game.Pass(TimeSpan.FromMinutes(20));
        game.Run(5);
        Assert.Equal((8, 18, false), (Held(Trough).Charges, Held(Trough).Xp, called));

        game.Restart();
        game.Run(4);
        // A rabbit may stand in front of it.
        for (var tries = 0; tries < 4 && !game.Shows("Uses left: 8"); tries++)
        {
            game.Click(game.Thing(Trough));
            game.Run(1);
        }
        game.PictureOfProducts("trough-menu");
        Assert.True(game.Shows("Uses left: 8"));
        game.Click(36, 44);
        var xp = Xp;
        game.ClickPin(game.Thing(Trough));
        game.Run(0.4);
        game.Picture("trough-collected");
        game.Run(1);
        // The 18 kept arrive as 21, which is 18 times 1.2, or 21.6, rounded down. The pin goes
        // once nothing is kept.
        Assert.Equal((xp + 21, 0, null), (Xp, Held(Trough).Xp, PinOf(Trough)));
    }

    [Fact]
    public void An_empty_toy_or_pond_is_made_ready_by_its_pin_and_asks_only_until_told_not_to()
    {
        game.Start(player => Meadow(player, Toy).Place(Pond, 32, 44).Needing(play: 0));
        game.Run(4);
        game.LookAt(31, 44);
        game.Picture("objects-empty");
        var pond = game.Thing(Pond).GetModule<CleaningPlaceModule>()!;
        Assert.True(pond.HasVisualState("dirty"));

        game.ClickPin(game.Thing(Toy));
        game.Run(1);
        game.Picture("toy-recharge");
        // Ticks the choice not to be asked again before answering. The pond's pin after the
        // restart must then charge at once.
        game.Click(game.Popup<StandardNotification>().Toggle);
        game.Answer("Yes");
        // Recharging cost 15 coins. The waiting need took a charge straight away, and three
        // rabbits brought 1 experience each.
        Assert.Equal((5, 3, 85), (Held(Toy).Charges, Held(Toy).Xp, game.Balance()));

        game.Restart();
        game.Run(4);
        game.ClickPin(game.Thing(Pond));
        game.Run(0.4);
        game.Picture("pond-recharged");
        // Another 15 coins are gone without a question. No need for the pond was open, so all 6
        // charges are left and no experience has come in.
        Assert.Equal((6, 0, 70), (Held(Pond).Charges, Held(Pond).Xp, game.Balance()));
    }

    [Fact]
    public void The_experience_that_a_used_up_object_has_kept_is_the_players_however_the_object_leaves()
    {
        // Each object keeps 70 experience and leaves in its own way: the trough into the
        // warehouse, the toy by sale, and the pond along with its whole enclosure.
        game.Start(player => player.Level(10).Features("sellitems", "contextmenusdeletebutton").Watered()
            .Place<EnclosureObject>(Trough, 28, 45, Keeping).Place<EnclosureObject>(Toy, 31, 45, Keeping)
            .Place<EnclosureObject>(Pond, 32, 41, Keeping));
        var xp = Xp;
        game.Click(game.Thing(Trough));
        game.Click(Icons.ICON_BACK_TO_INVENTORY);
        game.Run(1);
        // The 70 arrive as 84, again 1.2 times as much. The assignment moves the expected total
        // on, so the next step is measured from here.
        Assert.Equal(xp += 84, Xp);

        game.Click(game.Thing(Toy));
        game.Click(Icons.ICON_SELL_FROM_PARK);
        game.Answer("Sell");
        game.Run(1);
        Assert.Equal(xp += 84, Xp);

        game.Click(game.Thing("enclosure_grass_small"));
        game.Click(Icons.ICON_BACK_TO_INVENTORY);
        game.Answer("Yes");
        game.Run(1);
        Assert.Equal(xp + 84, Xp);

        static void Keeping(EnclosureObject thing) => thing.Xp = 70;
    }

    [Fact]
    public void The_server_meets_no_need_early_and_takes_no_price_or_experience_on_trust()
    {
        // Food is due at once but play isn't yet, and the toy has charges. The refusals for play
        // therefore come from the time and not from an empty toy.
        game.Start(player => Meadow(player, Trough).Place<EnclosureObject>(Toy, 32, 44, toy => toy.Charges = 2).Needing(food: 0, play: 5));
        game.NeedNotAgree("a refusal is undone by its batch, and there is none here");
        var caring = game.Server.Services.GetRequiredService<Caring>();
        var charges = game.Server.Services.GetRequiredService<ObjectCharges>();
        var (meadow, trough, toy) = (Held(Toy).EnclosureInstanceId!, $"{Held(Trough).Id}", $"{Held(Toy).Id}");

        game.Refuses("waits for play", player => caring.PlayWithAnimals(player, meadow));
        game.Refuses("waits for play", player => charges.EnclosureObjectUsed(player, toy));
        // The client names the price it believes in, and the server must compare it with its own,
        // for feeding as well as for filling a trough.
        game.Refuses("price", player => caring.FeedEnclosure(player, meadow, PriceOptionType.Premium, new BalancePrice(0)));
        game.Refuses("price", player => charges.ChargeFeedingTrough(player, trough, PriceOptionType.Normal, new BalancePrice(18)));
        // From here on, objects and calls are mismatched: a trough charged like a toy, a toy
        // filled like a trough, a toy with no experience to collect, a healthy rabbit treated as a
        // patient, and a trough used like a toy.
        game.Refuses("takes food", player => charges.ChargeEnclosureObject(player, trough, new BalancePrice(0)));
        game.Refuses("Nobody would eat", player => charges.ChargeFeedingTrough(player, toy, PriceOptionType.Free, new BalancePrice(0)));
        game.Refuses("No experience", player => charges.CollectEnclosureObjectXp(player, toy));
        game.Refuses("no patient", player => caring.SatisfyAnimalNeed(player, [player.Park.Animals[0].Id], "pet_rehab"));
        game.Refuses("can't be used", player => charges.EnclosureObjectUsed(player, trough));
    }

    /// <summary>
    /// Furnished sets the rabbits at 28 41, 30 41 and 32 41, so the object at 28 45 has room in the
    /// row above.
    /// </summary>
    private static PreparedPlayer Meadow(PreparedPlayer player, string thing) => player.Level(10).Coins(100).Diamonds(100)
        .Watered().Furnished(MeadowX, MeadowY, Rabbit, Rabbit, Rabbit).Place(thing, 28, 45);

    private VOEnclosureObject Held(string thing) => game.Thing(thing).GetModule<EnclosureObjectDataProvider>()!.Data;

    /// <summary>
    /// Null when the object has no pin, which the test of the trough relies on after collecting.
    /// </summary>
    private string? PinOf(string thing) => TestGame.PinOf(game.Thing(thing))?.Config.IconName;
}
