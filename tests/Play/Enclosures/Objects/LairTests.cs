/*
 * Plays the life of animal shelters: upgrading them, storing them, and using them as the way into
 * breeding. Tests open a shelter's menu with OpenMenu, follow its buttons and read the outcome
 * from pins, texts and modules. EnclosureOf leads from a shelter to the enclosure around it, on
 * which selling, storing or shrinking is tried. Time is moved on with Pass where building or
 * breeding has to finish. Two rules are also checked below the screen, one on the server and one
 * in the input mode for shrinking.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Input;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Breeding.Births;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Extensions;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Enclosures.Objects;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Tests.Play.Breeding;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Warehouse;
using Microsoft.Extensions.DependencyInjection;
using static Halvorn.Tests.Play.Enclosures.PreparedEnclosures;

namespace Halvorn.Tests.Play.Enclosures.Objects;

public sealed class LairTests : PlayTest
{
    /// <summary>Its first stage comes with level 9 for 625 coins and takes half an hour; the second comes with level 20.</summary>
    private const string Hut = "object_lair_grass";

    /// <summary>
    /// Burrow is the shelter for the steppe, where the pair of fennecs lives, while Hut stands on
    /// the meadow.
    /// </summary>
    private const string Burrow = "object_lair_steppe", UpgradeButton = "icon_level_aufstieg", BreedButton = "icon_breeding_orange";

    [Fact]
    public void A_shelter_is_upgraded_at_the_price_of_the_day_and_keeps_its_stage_in_the_warehouse()
    {
        game.Start(player => player.Level(9).Coins(1000).Watered()
            .Furnished(MeadowX, MeadowY, "animal_rabbit").Place(Hut, 31, 44));
        // The discount leaves 80 of 100 to pay: 625 coins become 500, and 500 of the 1000 remain.
        game.RunEvent(new Discount(DiscountKind.EnclosureObjectUpgrade, 80));
        OpenMenu(Hut);
        Assert.True(game.Shows("Stage 0 of 3"));
        game.Click(UpgradeButton);
        game.Until(() => game.Shows("A cosier shelter?"), "the question");
        game.Answer("Yes");
        Assert.Equal(500, game.Balance());
        game.Run(4);
        game.Picture("lair-upgrading");
        // Storing and selling the whole enclosure must both warn of the work going on inside it.
        // Both are declined, so the upgrade keeps running.
        EnclosureOf(Hut).RemoveEnclosure();
        game.Until(() => game.Shows("In the warehouse the builders' work will be lost."), "he is warned");
        game.Answer("No");
        EnclosureOf(Hut).SellEnclosure();
        game.Until(() => game.Host.World.FindAll<Text>().Any(static text => text.Content.Contains("warehouse. In the warehouse")), "here, too");
        game.Player.Press(Key.Escape);

        // Exactly the building time of the first stage. The restart shows that the finished work
        // is known from what was saved, and the click on the pin then takes it over.
        game.Pass(TimeSpan.FromMinutes(30));
        game.Restart();
        game.Run(4);
        game.ClickPin(game.Thing(Hut));
        game.Run(2);
        OpenMenu(Hut);
        game.PictureOfProducts("lair-menu");
        Assert.True(game.Shows("Stage 1 of 3"));
        game.Click("HelpButton");
        game.Until(() => game.Host.World.Find<TipWindow>() is { IsOpen: true }, "the tip");
        game.Picture("lair-tip");
        Assert.True(game.Shows("Shelters"));
        for (var page = 0; page < 2; page++)
        {
            game.Player.Press(Key.Escape);
            game.Run(0.6);
        }

        OpenMenu(Hut);
        game.Click(Icons.ICON_BACK_TO_INVENTORY);
        game.OpenWarehouse();
        game.PictureOfProducts("lair-stored");
        Assert.True(game.Shows("1/3"));
        game.Player.Press(Key.Escape);
        // The stage must have gone into the warehouse with the shelter and come back when it is
        // placed again.
        Assert.Equal(1, game.Build(Hut, 31, 44).GetModule<UpgradeModule>()!.CurrentStage);
    }

    /// <summary>Ponies want the first stage, and no animal on a meadow wants more.</summary>
    [Theory]
    [InlineData("animal_rabbit", 0, false), InlineData("animal_pony", 0, true), InlineData("animal_pony", 1, false)]
    public void Who_pays_for_a_stage_that_helps_none_of_his_animals_reads_so(string animal, int stage, bool helps)
    {
        game.Start(player => player.Level(20).Coins(10_000).Place(animal, MeadowX, MeadowY)
            .Place<EnclosureObject>(Hut, 31, 44, hut => hut.UpgradeStage = stage));
        OpenMenu(Hut);
        game.Click(UpgradeButton);
        game.Until(() => game.Shows("A cosier shelter?"), "the question");
        // The hint must appear exactly when the stage doesn't help, so both its presence and its
        // absence are checked.
        Assert.Equal(!helps, game.Shows("The animals here don't need this to have young."));
    }

    [Fact]
    public void A_shelter_leads_to_a_breeding_tells_how_it_stands_and_stays_with_the_pair()
    {
        // Extended, Pair and Burrow all concern the steppe, and Extended changes the enclosure
        // placed last, so it has to follow that Place directly.
        game.Start(player => player.Level(9).Coins(500).Place(PreparedPairs.Nursery, 40, 28)
            .Place("enclosure_steppe_small", 28, 24).Extended((0, 8)).Pair("animal_fennec", 28, 24).Place(Burrow, 30, 30));
        OpenMenu(Burrow);
        game.Click(BreedButton);
        game.ChoosePair();
        game.Player.Press(Key.Escape);
        game.Run(4);
        game.Picture("lair-breeding");
        Assert.Equal("accelerate_breeding_pin", PinOf(Burrow));
        OpenMenu(Burrow);
        game.PictureOfProducts("lair-breeding-menu");
        // Both ways to take the shelter away must be closed while the pair breeds. De Morgan turns
        // the test into neither of the two being clickable.
        Assert.False(game.CanClick(Icons.ICON_BACK_TO_INVENTORY) || game.CanClick(Icons.ICON_SELL_FROM_PARK));
        var (home, lair) = (EnclosureOf(Burrow), game.Thing(Burrow).GetModule<EnclosureObjectDataProvider>()!.Id);
        var kind = game.Server.Services.GetRequiredService<EnclosureObjectKind>();
        // The same rule is asked of the server directly, since a client could send the removal
        // without using the menu.
        game.Refuses("A pair is breeding there.", player => kind.RemoveEnclosureObject(player, new() { [lair] = ObjectId.New() }));

        Assert.False(MayShrink(home));

        // Long enough for the breeding to end. Only after the birth has been answered is the
        // shelter free again.
        game.Pass(TimeSpan.FromMinutes(8));
        game.Run(4);
        Assert.Equal("breeding_finished_pin", PinOf(Burrow));
        game.ClickPin(game.Thing(Burrow));
        game.Popup<AnimalBornNotification>();
        game.Answer("Hello, little one!");
        Assert.True(MayShrink(home));
    }

    [Fact]
    public void Without_a_nursery_a_shelter_says_so_and_leads_to_one()
    {
        // No nursery is placed, so the breeding button has to explain this and then open the shop
        // with the nursery's card in it.
        game.Start(player => player.Level(9).Pair("animal_rabbit", MeadowX, MeadowY).Place(Hut, 31, 44));
        OpenMenu(Hut);
        game.Click(BreedButton);
        game.Until(() => game.Shows("No nursery here yet"), "he is told");
        game.Answer("OK");
        game.Until(() => game.ShopWindow is { IsOpen: true }, "the shop");
        Assert.NotNull(game.Card(PreparedPairs.Nursery));
    }

    [Fact]
    public void While_the_nursery_is_being_built_all_ways_lead_there_and_none_into_the_shop()
    {
        // The nursery is placed last because Buildings[^1] is given a completion time one minute
        // ahead, which leaves it unfinished for the whole test.
        game.Start(player => player.Level(9).Pair("animal_rabbit", MeadowX, MeadowY).Place(Hut, 31, 44)
            .Place(PreparedPairs.Nursery, 40, 28).With(static him => him.Park.Buildings[^1].CompletionTime = him.Now.AddMinutes(1)));
        OpenMenu(Hut);
        game.Click(BreedButton);
        game.Until(() => game.Shows("The nursery isn't open yet"), "he is told");
        game.Answer("OK");
        AssertInView();

        // Looks away from the nursery first, otherwise the second AssertInView would pass without
        // the button having moved the view.
        game.LookAt(MeadowX, MeadowY);
        EnclosureOf(Hut).ShowInfoScreen();
        game.Click("Animals");
        game.Picture("enclosure-nursery-in-construction");
        game.Click("To the nursery");
        AssertInView();

        // The cell at the centre of the view has to be one of the nursery's own, and a shop window
        // must be either missing or closed.
        void AssertInView()
        {
            game.Run(1);
            Assert.True(game.ShopWindow is not { IsOpen: true });
            Assert.True(game.Thing(PreparedPairs.Nursery).Spatial.Occupies(ParkInputComponent.Instance.GetCurrentWorldViewCell()));
        }
    }

    /// <summary>By the piece of land on which its shelter stands.</summary>
    private bool MayShrink(EnclosureDataProvider home)
    {
        // Cell 28 32 is the corner of the block added by Extended((0, 8)) to the enclosure at 28
        // 24. The mode is started on it directly, so no click has to choose the block.
        var shrinking = new RemoveEnclosureExtensionInputMode(home.Owner, Cell.GetCell(28, 32));
        game.Service<IInputManager>().StartInputMode(shrinking);
        game.Run(1);
        var may = shrinking.ValidateEnclosureObjectRemoval();
        // The rule and the button must give the same answer. The mode is then cancelled, so asking
        // changes nothing and can be repeated after the birth.
        Assert.Equal(may, game.CanClick("ConfirmButton"));
        game.Click("CancelButton");
        return may;
    }

    /// <summary>
    /// Goes through the container of the shelter, so a shelter outside an enclosure would make this
    /// throw.
    /// </summary>
    private EnclosureDataProvider EnclosureOf(string lair) =>
        game.Thing(lair).GetModule<EnclosureObjectDataProvider>()!.Container!.DataProvider;

    private string? PinOf(string lair) => TestGame.PinOf(game.Thing(lair))?.PinType;

    private void OpenMenu(string lair)
    {
        game.Click(game.Thing(lair));
        game.Run(0.6);
    }
}
