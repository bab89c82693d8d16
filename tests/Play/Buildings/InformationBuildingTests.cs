/*
 * Plays through the windows that open from the information booth: the list of animals, the
 * statistics and the collections. A test prepares a player whose animals, stock and level lead to
 * known rows and counts, then clicks and reads the windows. Open goes from the booth through one
 * of its buttons to a window, and Shown waits until that window is open and its pictures have
 * come. Where a result has to last, the game is restarted before it is checked.
 */
using System.Globalization;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Animals.Census;
using Halvorn.Fennic.Features.Collections;
using Halvorn.Fennic.Features.Shop.Browsing;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Collections;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Animals;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Warehouse;

namespace Halvorn.Tests.Play.Buildings;

public sealed class InformationBuildingTests : PlayTest
{
    private const string Booth = "building_information", Rabbit = "animal_rabbit", FirstFriends = "collection_first_friends";

    /// <summary>
    /// Asked of the manager at each use, so it also fits the game after a restart. Single fails if
    /// the collection is missing or there twice.
    /// </summary>
    private IProductCollection Collection =>
        game.Service<IProductCollectionManager>().GetCollectionsUnfiltered().Single(collection => collection.Id == FirstFriends);

    [Fact]
    public void The_list_of_animals_tells_where_each_is_and_leads_there()
    {
        // Places one species for each reason: rabbits in the park, a goat in the warehouse, and
        // nothing of the meerkat or the lion. What follows In goes to the hospital, so the
        // squirrel lives in another park.
        game.Start(player => player.Level(10).Statistic("animal_rabbit_bred", 1234).Stock("animal_goat").Place(Booth, 30, 30)
            .Place(Rabbit, 29, 42).Place(Rabbit, 31, 44).Place("object_trough_grass", 32, 42)
            .In(PreparedAnimals.Hospital).Place("animal_squirrel", 38, 34));
        var window = Open<AnimalStatisticsWindow>("icon_scrapbook");
        game.Picture("animal-list");
        // Single also checks that a species has one row: the two rabbits must share theirs.
        AnimalLockReason Reason(string species) => window.Listed.Where(row => row.Animal.Id.Equals($"product_animal_{species}"))
            .Select(row => window.GetLockReason(row.Animal, row.Enclosure, row.GrayedOut)).Single();
        Assert.Equal(
            [AnimalLockReason.None, AnimalLockReason.Warehouse, AnimalLockReason.NotBought, AnimalLockReason.HigherLevel],
            new[] { "rabbit", "goat", "meerkat", "lion" }.Select(Reason));
        Assert.DoesNotContain(window.Listed, row => row.Animal.Id.Equals("product_animal_squirrel"));
        var first = window.AnimalStatisticsList.GetCurrentVisiblePage()!.FindBelow<AnimalStatisticViewModel>()!;
        // A trough was placed with the rabbits but no toy, hence true and false for the first two.
        Assert.Equal((true, false, true), (first.FoodTrough.ActiveSelf, first.Toy.ActiveSelf, first.Breeding.ActiveSelf));
        Assert.StartsWith("2/", first.AnimalCount.Content);

        game.Click(first.Object.FindBelow<IconButton>()!);
        var ranking = game.Popup<AnimalStatisticPopUp>();
        game.Run(1);
        game.Picture("animal-ranking");
        // The 1234 from the preparation, with the separator for thousands.
        Assert.Equal("1,234", ranking.Object.FindBelow<StatisticsEntry>()!.StatisticCount.Content);
        ranking.Close();
        game.Run(1);

        // Without a region chosen, the list takes in the other parks too. The squirrel, which was
        // missing above, now has a row.
        window.RegionFilterDropdown.Values = [];
        game.Run(0.5);
        Assert.Equal(AnimalLockReason.OtherPark, Reason("squirrel"));
        // The second row has to be an animal of the hospital, since the wait below expects the
        // player to arrive there.
        game.Click(window.Listed[1].Animal.Translation);
        game.Answer("Yes");
        // The type of park alone isn't enough: the switch must be over as well before the game
        // goes on.
        game.Until(() => BaseParkManager.CurrentParkType == ParkType.Rehab && !game.Service<IInstanceManager>().Switching, "the hospital");
        game.Run(4);
        Assert.False(window.IsOpen);
    }

    [Fact]
    public void A_row_leads_to_the_warehouse_the_shop_or_the_animal_or_says_which_level_it_takes()
    {
        game.Start(player => player.Level(5).Stock("animal_goat").Place(Booth, 30, 30).Place(Rabbit, 29, 42));
        // The notice about the level leaves the list open, so it is closed by hand before the
        // booth is clicked again.
        var window = ClickRow(AnimalLockReason.HigherLevel);
        game.Answer("OK");
        window.OnCloseClicked();

        ClickRow(AnimalLockReason.Warehouse);
        Shown<WarehouseWindow>().OnCloseClicked();

        ClickRow(AnimalLockReason.NotBought);
        var shop = Shown<ShopWindow>();
        game.Picture("animal-list-shop");
        Assert.NotEmpty(shop.Object.FindBelow<AnimalProductView>()!.Space!.Text.Content);
        shop.OnCloseClicked();

        FocusMessage? focus = null;
        window = Open<AnimalStatisticsWindow>("icon_scrapbook");
        // Subscribed after the list has opened and before the click, so that the message caught is
        // the one that the click on the rabbit brings about.
        using var token = game.Service<IMessageBus>().Subscribe<FocusMessage>(message => focus = message);
        game.Click("Rabbit");
        game.Run(1);
        Assert.False(window.IsOpen);
        Assert.NotNull(focus);

        AnimalStatisticsWindow ClickRow(AnimalLockReason reason)
        {
            var list = Open<AnimalStatisticsWindow>("icon_scrapbook");
            // Takes the first row with this reason, whichever species it is, so the test doesn't
            // depend on the order of the list.
            game.Click(list.Listed.First(row => list.GetLockReason(row.Animal, row.Enclosure, row.GrayedOut) == reason).Animal.Translation);
            return list;
        }
    }

    [Fact]
    public void The_statistics_count_the_park_and_list_the_rankings()
    {
        game.Start(player => player.Level(10).Statistic("plants_watered", 12).Place(Booth, 30, 30).Place(Rabbit, 29, 42)
            .Baby(Rabbit, 31, 44, 9000).Place("object_trough_grass", 32, 42).Finished("quest_18_water").Stock("deco_flower_daisy"));
        var window = Open<ZazStatisticsWindow>("icon_statistics");
        game.Picture("zoo-statistics");
        // A rabbit and its baby make two animals of one species, one of them a baby, with one
        // trough, no shelter, and level 10.
        Assert.Equal(
            ["2", "1", "1", "1", "0", "10"],
            new[] { window.Animals, window.AnimalVariety, window.BabiesCount, window.FeedingTroughs, window.Shelters, window.UserLevel }
                .Select(count => count.Content));
        Assert.StartsWith("1/", window.Tasks.Content);
        // The count is read and not assumed, because the park may have decorations of its own.
        // Building one daisy must raise it by exactly one.
        var before = int.Parse(window.Deco.Content, CultureInfo.InvariantCulture);
        window.OnCloseClicked();
        game.Run(1);
        game.Build("deco_flower_daisy", 34, 30);
        window = Open<ZazStatisticsWindow>("icon_statistics");
        Assert.Equal($"{before + 1}", window.Deco.Content);

        (int, string)[] pages = [(4, "Animals bred"), (3, "Animals given to contests"), (2, "Friends helped"), (1, "Plants watered")];
        // Runs from tab 4 down to tab 1, so the loop ends on the page with the plants watered. The
        // check for "12" after it needs that page to be open.
        foreach (var (page, first) in pages)
        {
            game.Click(window.Tabs[page]);
            game.Run(0.5);
            Assert.True(game.Shows(first), first);
        }

        game.Picture("zoo-statistics-ranking");
        Assert.True(game.Shows("12"));
        // A key without a text would show up in a ranking, so the key itself is the message when
        // this fails.
        Assert.All(
            RankingKeys.General.Concat(RankingKeys.Friends).Concat(RankingKeys.Animals),
            key => Assert.True(Loca.Exists($"statistics_{key}"), key));
    }

    [Fact]
    public void A_collection_counts_all_parks_follows_what_is_placed_and_pays_once()
    {
        // Three of the four friends live in the hospital, and the rabbit lies in the warehouse,
        // where it doesn't count. The progress therefore starts at 3 of 4, although the player
        // stands in another park.
        game.Start(player => player.Level(17).Diamonds(0).Features("productcollections").Stock(Rabbit).Place(Booth, 30, 30)
            .With<Album>(album => album.Available = [FirstFriends, "collection_forest", "collection_flowers"])
            .In(PreparedAnimals.Hospital).Place("animal_squirrel", 38, 34).Place("animal_goat", 40, 34).Place("animal_fennec", 42, 34));
        game.Until(() => Collection.CollectedProductIds?.Count == 3, "the progress");
        // With three of four, the command must do nothing, even when it is executed without the
        // window's button.
        var early = new RedeemProductCollectionCommand(Collection);
        early.Execute();
        Assert.False(early.Executed);

        game.OpenWarehouse();
        game.Drag("Rabbit", 30, 43);
        game.Click("ConfirmButton");
        game.Until(() => game.Shows("First friends: 4 of 4"), "the tick");
        game.Restart();
        Open<ProductCollectionWindow>("icon_scrapbook_open");
        game.Picture("collections");
        game.Click("Collect");
        game.Run(2);
        game.Picture("collections-redeemed");
        Assert.True(game.Shows("First friends"));
        game.Click("HideCompleted");
        game.Run(0.5);
        Assert.False(game.Shows("First friends"));

        game.Restart();
        game.Until(() => Collection.CollectedProductIds?.Count == 4, "the progress");
        // The player began with no diamonds, so 10 is one reward. All four are still collected
        // here, and yet it may not be redeemed again.
        Assert.Equal((10, false), (game.Balance(Currency.Premium), game.Service<IProductCollectionManager>().MayRedeem(Collection)));
        // Progress follows what is placed even after the reward: with the rabbit put away, 4
        // becomes 3.
        game.Thing(Rabbit).GetModule<AnimalDataProvider>()!.MoveToWarehouse();
        Assert.Equal(3, Collection.CollectedProductIds!.Count);
    }

    private T Open<T>(string button) where T : BaseWindow
    {
        game.Run(1);
        game.Click(game.Thing(Booth));
        game.Click(button);
        return Shown<T>();
    }

    /// <summary>
    /// Waits for the window first and then for the last spinner in the whole world to go, with up
    /// to 300 seconds for the pictures. Until then, texts and rows may be incomplete.
    /// </summary>
    private T Shown<T>() where T : BaseWindow
    {
        game.Until(() => game.Host.World.Find<T>() is { IsOpen: true }, "the window");
        game.Until(() => game.Host.World.Find<Spinner>() is null, "the pictures to come", seconds: 300);
        return game.Host.World.Find<T>()!;
    }
}
