/*
 * Plays through the warehouse window as a player would: dragging things into the park, selling,
 * filtering, searching and looking at what is new. Tests stock a player through game.Start, open
 * the window with OpenWarehouse and reach a card through Entry, by the product's name without its
 * prefix. Several restart the game at the end, so that what they compare has been through the
 * saved state and not just the screen. Offer and PlainPrice serve the sales, and Show takes
 * pictures once nothing is loading.
 */
using System.Numerics;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Features.Animals.Popups;
using Halvorn.Fennic.Features.Crafting.Parts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Browsing;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Features.Warehouse.Filters;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Warehouse;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Placing;

namespace Halvorn.Tests.Play.Warehouse;

/// <summary>The player finds things in his warehouse, places them and sells them.</summary>
public sealed class WarehouseWindowTests : PlayTest
{
    private const string Daisy = "deco_flower_daisy";

    /// <summary>
    /// One or more of many kinds, among them three the list leaves out: the clownfish, the lion
    /// part and the booster key. The filter test relies on this order, because Except keeps it.
    /// </summary>
    private static readonly string[] Things =
    [
        Daisy, "deco_tree_oak", "deco_bench_wood", "deco_fountain_bird", "building_store_drink_small", "building_waste_bin_frog",
        "animal_lion", "animal_rabbit", "animal_clownfish", "object_trough_grass", "ground_gravel", "enclosure_grass_small",
        "building_terrarium", "contract_gardener_7", "animal_lion_part", "booster_key", "deco_special_windmill",
    ];

    /// <summary>
    /// Read anew at each use, in the order shown. It needs an open window, and cuts off the prefix
    /// so that names compare with those in Things.
    /// </summary>
    private string[] Listed => [.. game.WarehouseWindow!.Listed.Select(stack => stack.ProductId["product_".Length..])];

    [Fact]
    public void What_is_dragged_out_stands_in_the_park_and_the_warehouse_comes_back_with_the_rest()
    {
        game.Start(player => player.Stock(Daisy, 3));
        game.OpenWarehouse();
        game.Drag("Daisy patch", 30, 32);
        game.Picture("warehouse-placing");
        Assert.Null(game.WarehouseWindow);
        // One daisy of three is confirmed. Cancelling then ends the placing, and that is what
        // brings the window back, with 3 - 1 = 2 on the card.
        game.Click("ConfirmButton");
        game.Click("CancelButton");
        game.Until(() => game.WarehouseWindow is { IsOpen: true }, "the warehouse to come back");
        Assert.Equal("2x", Entry(Daisy).Count.Label);

        // After the restart the daisy and the remaining count come from what was saved.
        game.Restart();
        Assert.NotNull(game.Thing(Daisy, 30, 32));
        Assert.Equal(2, game.Stock.GetProductCount($"product_{Daisy}"));
    }

    [Fact]
    public void The_upgrade_of_a_stored_building_goes_on_only_for_the_one_that_is_placed()
    {
        const string Stand = "building_store_drink_small";
        // The upgrade is begun but has no completion time, as the building rests in the warehouse.
        // Both pieces share this info and so one stack.
        var resting = new BuildingUserProductInfo
        {
            Upgrades = [new() { UpgradeId = $"{Stand}_upgrade_1" }], StoreInfo = new() { MoneyCap = 70 },
        };
        game.Start(player => player.Level(9).With<Stock>(stock => stock.Add($"product_{Stand}", 2, default, false, resting)));
        game.OpenWarehouse();
        game.Drag("Lemonade stand", 30, 32);
        game.Click("ConfirmButton");

        game.Restart();
        // The stack carries building info, so a lookup by product alone needs ignoreInfoMatch to
        // find it.
        var left = game.Stock.GetProduct($"product_{Stand}", ignoreInfoMatch: true)!;
        Assert.Equal(1, left.Count);
        // This is the client's info class. The name is written out because the server's class of
        // the same name is the one imported here. The piece left behind still has no completion
        // time, so placing its twin didn't start its clock.
        Assert.Null(((Fennic.Features.Buildings.BuildingUserProductInfo)left.Info!).Upgrades![0].CompletionTime);
    }

    [Fact]
    public void A_stored_stand_tells_how_far_it_has_been_upgraded_and_what_its_till_holds()
    {
        // Stage 1 is shown as "1/3" on the card itself. The till's 1234 is looked for only after
        // the pointer rests on the card, and in English it is written "1,234".
        var stored = new BuildingUserProductInfo { UpgradeStage = 1, StoreInfo = new() { MoneyCap = 1234 } };
        game.Start(player => player.Level(9).With<Stock>(stock => stock.Add("product_building_store_drink_small", 1, default, false, stored)));
        game.OpenWarehouse();
        Assert.True(game.Shows("1/3"));
        // ToPixels turns a point within the card into one on the screen, which is what the pointer
        // needs.
        game.Player.Point(Entry("building_store_drink_small").Object.Find<Element>()!.ToPixels(new(40, 60)));
        game.Run(1);
        game.Picture("warehouse-stored-stand");
        Assert.True(game.Shows("1,234"));
    }

    [Fact]
    public void Only_a_drag_far_enough_aside_begins_to_place_and_an_emptied_warehouse_stays_closed()
    {
        // What a new player owns is cleared first, so the daisy and the contract are the stacks
        // this test works with.
        game.Start(player => player.With<Stock>(stock => stock.Stacks.Clear()).Stock(Daisy).Stock("contract_gardener_7"));
        game.OpenWarehouse();
        // A contract can't be placed. However far it is pulled, the player gets a hint to click
        // it.
        game.Player.Drag(MiddleOf("contract_gardener_7"), new(300, 300));
        Assert.True(game.Shows("Click it to use it"));
        game.Picture("warehouse-contract-pulled");
        // Taken once and used for the three pulls that follow, so they differ in nothing but their
        // way.
        var from = MiddleOf(Daisy);
        // Neither 300 upwards nor 120 to the left is enough: height doesn't count, and 120 is
        // still short of the limit.
        foreach (var way in new Vector2[] { new(0, -300), new(-120, 0) })
        {
            game.Player.Drag(from, from + way);
            game.Run(1);
            game.NothingIsBeingPlaced();
            Assert.True(game.WarehouseWindow!.IsOpen);
        }
        Assert.True(game.Shows("Pull it further to the side"));
        game.Picture("warehouse-pulled-too-little");

        // One pixel more than the pull that failed. Together they pin the limit between 120 and
        // 121.
        game.Player.Drag(from, from - new Vector2(121, 0));
        Assert.IsType<CreateEntityInputMode>(game.Service<IInputManager>().GetCurrentInputMode());
        game.Click(30, 32);
        game.Click("ConfirmButton");
        game.Run(1);
        Assert.NotNull(game.Thing(Daisy, 30, 32));
        Assert.Null(game.WarehouseWindow);

        Vector2 MiddleOf(string thing)
        {
            var card = Entry(thing).Object.Find<Element>()!;
            // Rounded to whole pixels, so that a pull of 120 or 121 is exactly that long and no
            // fraction tips it over the limit.
            return Vector2.Round(card.ToPixels(new(card.Width / 2, card.Height / 2)));
        }
    }

    [Fact]
    public void A_sale_brings_the_price_shown_which_is_higher_for_an_animal_with_levels()
    {
        // The lion has level 4, so its price must differ from the plain one. The three oaks allow
        // a sale of two with one left to count.
        game.Start(player => player.Stock("deco_tree_oak", 3).With<Stock>(stock =>
            stock.Add("product_animal_lion", 1, default, info: new AnimalUserProductInfo { Level = 4, IsBaby = true })));
        var coins = game.Coins;
        // Selling asks once more. Answering "No" at that question must leave the coins untouched.
        Offer("deco_tree_oak");
        game.Answer("Sell");
        game.Answer("No");
        Assert.Equal(coins, game.Coins);

        var popup = Offer("deco_tree_oak");
        // The pager begins at one piece, so a single click on plus offers two.
        game.Click(popup.AmountPager.Object.FindAllBelow<IconButton>().Single(button => button.Icon == "plus"));
        game.Picture("warehouse-sell");
        Assert.Equal(2 * PlainPrice("deco_tree_oak"), popup.TotalPrice.Price!.Amount);
        game.Answer("Sell");
        game.Picture("warehouse-sell-question");
        game.Answer("Yes");
        // The expected sum is raised within the assertion, so the check after the restart builds
        // on the coins from this sale.
        Assert.Equal(coins += 2 * PlainPrice("deco_tree_oak"), game.Coins);

        game.OpenWarehouse();
        game.Click(Entry("animal_lion").Object.Find<Card>()!);
        // Animals with info of their own get another popup than plain goods, with its own pager
        // and price.
        var parting = game.Popup<SellAnimalNotification>();
        parting.AmountPagerSell.CurrentAmount = 1;
        // The price is noted before the sale, because the coins after the restart are compared
        // with exactly what was shown.
        var lion = parting.TotalSellPrice.Price!.Amount;
        game.Picture("warehouse-sell-animal");
        Assert.True(lion > PlainPrice("animal_lion"));
        game.Click(parting.SellButton);
        game.Answer("Yes");

        game.Restart();
        // Both sales are in: the coins include the lion's price, and 3 - 2 = 1 oak is left.
        Assert.Equal((coins + lion, 1), (game.Coins, game.Stock.GetProductCount("product_deco_tree_oak")));
        Assert.Null(game.Stock.GetProduct("product_animal_lion", ignoreInfoMatch: true));
    }

    /// <summary>
    /// The same steps in two languages and window sizes. The search text differs because it is
    /// matched against the name shown: "LI" finds the lion in English, "LÖ" in German.
    /// </summary>
    [Theory]
    [InlineData("EN", 1280, 720, "LI")]
    [InlineData("DE", 1024, 768, "LÖ")]
    public void Filters_and_search_narrow_the_list_down_and_outlast_the_window(string language, int width, int height, string search)
    {
        (game.Language, game.Size) = (language, (width, height));
        // Amounts from 1 to 4, taken from the length of the name, so that the cards don't all look
        // alike. "animal_lion" has 11 letters, 11 % 4 = 3, which gives 4 pieces.
        game.Start(player => Array.ForEach(Things, thing => player.Stock(thing, thing.Length % 4 + 1)));
        var window = game.OpenWarehouse();
        // Kept as the full list, to compare with once search and filters are cleared again.
        var all = Listed;
        // Except tells what was stocked but isn't listed. Things the player had from the start
        // don't disturb it.
        Assert.Equal(["animal_clownfish", "animal_lion_part", "booster_key"], Things.Except(all));
        Show($"warehouse-{language}");

        game.Click("FilterButton");
        game.Run(0.6);
        var (animals, decorations) = (Group(ShopCategory.Animal), Group(ShopCategory.Decoration));
        game.Click(decorations.Header);
        Show($"warehouse-wide-{language}");
        game.Click(decorations.Categories.Single(button => button.SecondaryCategory == ShopCategory.Tree).Object.Find<Card>()!);
        Assert.Equal(["deco_tree_oak"], Listed);

        game.Click(animals.Header);
        // A filter in a second group adds to the first: the oak stays and the animals join it. The
        // fennec among them wasn't stocked here but belongs to the player from the start.
        game.Click(animals.AllButton);
        // Opening one group folds the other, though its filter stays in force.
        Assert.False(decorations.FilterUi.Active);
        Assert.Equal(["deco_tree_oak", "animal_rabbit", "animal_fennec", "animal_lion"], Listed);
        game.Click("SearchInput");
        game.Player.Type(search);
        Show($"warehouse-filtered-{language}");
        // The search works within the filtered list, so both conditions hold at once.
        Assert.Equal(["animal_lion"], Listed);

        window.OnCloseClicked();
        game.Run(0.5);
        // Other windows are opened and closed in between, to show that none of them resets what
        // was chosen in the warehouse.
        foreach (var other in (Type[])[typeof(TaskWindow), typeof(ShopWindow), typeof(ProductPartsWindow), typeof(SettingsWindow)])
        {
            game.Service<IMessageBus>().Publish(new Navigate(this, other));
            game.SeeWindow(other.Name);
            game.CloseWindow();
        }
        game.OpenWarehouse();
        Assert.Equal(["animal_lion"], Listed);
        // Search text and filters are cleared by separate buttons, and both are needed to get the
        // full list back.
        game.Click("ClearSearchTextButton");
        game.Click("ClearButton");
        Assert.Equal(all, Listed);

        // Looks in the window opened at the start of the test, so it is of use only until that one
        // is closed.
        WarehouseFilterButton Group(ShopCategory main) => window.FilterUI.FilterButtons.Single(group => group.Category == main);
    }

    [Fact]
    public void What_has_just_come_is_first_and_marked_until_the_player_has_looked_at_it()
    {
        game.Start(player => player.Level(12).Coins(5000));
        game.Run(2);
        var shop = game.Service<IShopManager>();
        // Bought through the shop's manager, as this test is about the arrival in the warehouse
        // and not about the shop window.
        shop.BuyItem(shop.GetItem("product_building_store_drink_small")!, 1);
        // The restart shows that the mark is saved. The menu button then counts one new thing.
        game.Restart();
        Assert.Equal("1", MenuButtons.Instance!.MenuToggleButton.News);

        game.OpenWarehouse();
        var entry = Entry("building_store_drink_small");
        Assert.Equal("building_store_drink_small", Listed[0]);
        Assert.True(entry.NewIcon.Active);
        Show("warehouse-new");
        // Pointing at the name is enough to count as having looked. The card that opens is awaited
        // first, because the mark goes with it.
        game.Player.Point(entry.Name.ToPixels(new(20, 10)));
        game.Until(() => game.Host.World.Find<ProductCardView>() is not null, "the card");
        Show("warehouse-tooltip");
        Assert.False(entry.NewIcon.Active);
        // Restarted once more: the news must be gone from the saved state too, not only from this
        // window.
        game.Restart();
        Assert.Null(MenuButtons.Instance!.MenuToggleButton.News);
    }

    [Fact]
    public void A_house_of_animals_is_not_for_sale_nor_anything_before_selling_is_open()
    {
        // Two things that can't be sold for different reasons: the house is refused with a
        // message, while the guest opens the sales popup without an offer.
        game.Start(player => player.Stock("building_terrarium").Stock("npc_grandpa"));
        game.OpenWarehouse();
        game.Click(Entry("building_terrarium").Object.Find<Card>()!);
        game.Until(() => game.Shows("Not for sale"), "the refusal");
        game.Answer("OK");
        game.Picture("warehouse-hint");

        game.Click(Entry("npc_grandpa").Object.Find<Card>()!);
        Assert.StartsWith("Guests come and go", game.Popup<SellProductNotification>().NoOffer.Content);
        game.Picture("warehouse-guest");
        game.ClosePopups();
        game.OpenWarehouse();

        var unlocks = game.Service<IUnlockManager>();
        // With selling locked, a click on the fennec must do nothing. The short run gives a popup
        // time to appear if one were coming.
        unlocks.LockFeature(UnlockableFeature.SellItems);
        game.Click("Fennec");
        game.Run(1);
        Assert.Null(game.Host.World.Find<SellProductNotification>());
        // Opened again, so the test leaves the feature as it was.
        unlocks.UnlockFeature(UnlockableFeature.SellItems);
    }

    /// <summary>
    /// Needs the open window. Views without data are passed over, and Single fails if the thing has
    /// no card or more than one, for instance two stacks with different info.
    /// </summary>
    private WarehouseProductViewModel Entry(string thing) =>
        game.Host.World.FindAll<WarehouseProductViewModel>().Single(entry => entry.Data?.ProductId == $"product_{thing}");

    /// <summary>
    /// The price of one piece from its template, without level or other info. Tests compare what
    /// the popup shows against it.
    /// </summary>
    private long PlainPrice(string thing) =>
        game.Service<IProductManager>().GetTemplate($"product_{thing}").GetExtensionData<IShopItem>()!.SellPrice;

    /// <summary>
    /// Opens the warehouse by itself and leaves the popup open for the caller to answer.
    /// </summary>
    private SellProductNotification Offer(string thing)
    {
        game.OpenWarehouse();
        game.Click(Entry(thing).Object.Find<Card>()!);
        return game.Popup<SellProductNotification>();
    }

    /// <summary>
    /// Waits until no spinner turns anywhere, or the picture would depend on how fast the product
    /// images are ready.
    /// </summary>
    private void Show(string picture)
    {
        game.Until(() => game.Host.World.Find<Spinner>() is null, "all pictures are taken");
        game.Picture(picture);
    }
}
