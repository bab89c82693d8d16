/*
 * Plays the game through its own windows to check what becomes of things the player owns: a house
 * that leads to another park, a nursery left in the warehouse, the menus of placed things, the
 * hospital's reception and a can of fuel. Each test starts a game with a prepared player, acts
 * mostly by clicks, and then asks the park, the stock or the open window for the outcome. LookFor
 * is the shared way into the shop, and how far it goes depends on the park that Here names.
 */
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Guidance.News;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Tests.Play.Animals;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Story;
using Halvorn.Tests.Play.Warehouse;

namespace Halvorn.Tests.Play.Goods;

/// <summary>The player uses what he was sold.</summary>
public sealed class UseTests : PlayTest
{
    private const string House = "building_terrarium", Nursery = "building_breeding";

    /// <summary>
    /// Read afresh at each use, so it follows the player when he travels; while instances are
    /// switching it can't be relied on alone, which is why the wait below also asks for Switching.
    /// </summary>
    private string Here => $"{game.Service<IInstanceManager>().Current.ParkManager.ParkTemplate.Id}";

    [Fact]
    public void A_house_opens_its_park_before_the_story_gets_there_and_its_animals_have_a_nursery_of_their_own()
    {
        game.Start(static player => player.InStoryAt("quest_55_camel").Level(24).Coins(200_000).Stock(House));
        game.ClosePopups();
        game.TakeOut(House, 65, 36);
        game.Click("ConfirmButton");
        game.Run(1);
        game.Quit();
        game.Pass(TimeSpan.FromHours(3));
        game.Start();
        game.ClosePopups();
        // Still in the main park, so LookFor also clicks the card, and that click brings up the
        // refusal.
        LookFor(Nursery);
        game.Until(() => game.Shows("One is enough"), "he hears that his park has one");
        game.Picture("use-second-nursery");
        game.Answer("OK");
        game.CloseWindow();
        game.ClickPin(game.Thing(House));
        game.Run(1);
        game.Click(game.Thing(House));
        game.Picture("use-house");
        game.Click("icon_transport_park_terra");
        game.Until(() => Here == "park_terra" && !game.Service<IInstanceManager>().Switching, "he is in the terrarium");
        game.Arrive();

        // In the terrarium LookFor merely opens the shop at the nursery; the purchase itself is
        // made by TakeOut with buy set.
        LookFor(Nursery);
        game.Picture("use-nursery-shop");
        game.CloseWindow();
        game.TakeOut(Nursery, 30, 32, buy: true);
        game.Click("ConfirmButton");
        game.Run(1);
        game.Picture("use-nursery");
        Assert.Single(game.Things(Nursery));
    }

    [Fact]
    public void A_nursery_that_he_has_bought_and_forgotten_is_found_in_the_warehouse()
    {
        game.Start(static player => player.Level(8).Coins(5000).Stock(Nursery).Stock("deco_tree_oak"));
        // He may have looked for something else, or for just this.
        foreach (var search in (string[])["OAK", "NURS"])
        {
            game.OpenWarehouse().ClearSearchFilter();
            game.Click("SearchInput");
            game.Player.Type(search);
            game.CloseWindow();
            LookFor(Nursery);
            game.Answer("To the warehouse");
            game.Until(() => game.WarehouseWindow is { IsOpen: true }, "he is shown his nursery");
            game.Run(1);
            game.Picture("use-stored-nursery");
            Assert.Contains(game.WarehouseWindow!.Listed, static stack => stack.ProductId == $"product_{Nursery}");
            game.CloseWindow();
        }
        // The search for the oak had to give way, or the nursery would not have been listed. A
        // search that already fits the nursery stays in the field, even when the window is opened
        // again.
        Assert.Equal("NURS", game.OpenWarehouse().SearchInput.Value);
    }

    [Fact]
    public void The_menu_of_a_thing_offers_another_one_but_no_second_house_where_one_is_enough()
    {
        const string Stand = "building_store_drink_small";
        game.Start(static player => player.Level(8).Place(Nursery, 28, 28).Place(Stand, 40, 28));
        // One button for the stand, which may be had again, and none for the nursery.
        Assert.Equal((1, 0), (Offered(Stand), Offered(Nursery)));

        int Offered(string thing) => game.Things(thing)[0].GetModule<ShopEntityModule>()!.GetButtonConfig().Count();
    }

    [Fact]
    public void In_the_hospital_the_advisor_is_found_at_the_entrance()
    {
        game.Start(static player => player.Level(20).In(PreparedAnimals.Hospital));
        game.Go(PreparedAnimals.Hospital);
        game.Click(game.Thing("building_ticket_office"));
        game.Picture("use-reception");
        game.Click("mail");
        game.SeeWindow(nameof(NewsWindow));
    }

    [Fact]
    public void A_can_of_fuel_is_emptied_by_a_click()
    {
        game.Start(static player => player.Stock("fuel_can", 2).Balance(Currency.Fuel, 0));
        game.OpenWarehouse();
        game.Click("Fuel can");
        game.Picture("use-fuel");
        // Of two cans one is used up by the click, and the fuel rises from 0 to 30.
        Assert.Equal((30, 1), (game.Balance(Currency.Fuel), game.Held("fuel_can")));
    }

    private void LookFor(string thing)
    {
        game.Shop.OpenShop(new ShopWindowAction { SearchId = $"product_{thing}" });
        game.Until(() => game.ShopWindow is { IsOpen: true }, "the shop is open");
        game.Run(0.5);
        // The card is clicked in the main park alone, where the tests expect a dialog in reply.
        // Elsewhere the caller finds the shop open with nothing chosen.
        if (Here == "park_main") game.Click(game.Card(thing).FilledState);
    }
}
