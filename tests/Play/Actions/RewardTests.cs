/*
 * Checks the actions that rewards are made of: how they are shown, what they do to the player,
 * what they report, and which park they need. The tests write actions as short text, and Read
 * takes them through the server's JSON into the game's own objects. Some of these are only shown
 * in a sample window, others are executed in a running game, and one test has the server grant
 * them first. A recurring rule is that an action which cannot be read or carried out must not
 * disturb its neighbours.
 */
using System.Numerics;
using System.Text.Json;
using Halvorn.Core.WebServices;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Generation;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Server.Content;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.PiggyBank;
using Halvorn.Fennic.Server.Json;
using Halvorn.Tests.Play.Triggers;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Play.Actions;

public sealed class RewardTests : PlayTest
{
    /// <summary>
    /// At level 5 this comes to 25 experience (20 and 5 times 1), 200 coins (100, 5 times 10 and
    /// another 50), 3 diamonds, 3 palms and one red panda. The coins and the palms are split over
    /// two entries each, to see that they are added up.
    /// </summary>
    private const string Everything =
        "GrantXpAction amount=20 per_level=1; GrantBalanceAction amount=100 per_level=10; GrantBalanceAction amount=3 currency=premium; "
        + "AddProductAction product_id=product_deco_tree_palm amount=2; GrantBalanceAction amount=50; "
        + "AddProductAction product_id=product_deco_tree_palm amount=1; "
        + "AddAnimalBabyAction animal_id=animal_panda_red amount=1 variant_id=golden level=3";

    /// <summary>
    /// The product is not settled until it is drawn, so this action names only a category and an
    /// amount.
    /// </summary>
    private const string Surprise = "AddRandomProductOfCategoryAction product_category=construction shop_category=flower amount=2";

    private IWarehouseManager Warehouse => game.Service<IProductManager>().GetWarehouse();

    [Fact]
    public void Like_rewards_share_a_cell_which_tells_what_it_is()
    {
        var window = SampleRewards.Show(game, player => player.Level(5));
        var actions = Read($"{Everything}; {Surprise}; HowlAction; none");
        // Emptied so that the sample's own rows do not stand among the rewards.
        foreach (var row in window.Rows) row.SetData(null);
        // Showing them leaves them as they are.
        window.Rewards.ShowRewards(actions);
        // If the first call had added up the amounts inside the actions, this second one would
        // show more than 3 palms and 200 coins.
        window.Rewards.ShowRewards(actions);
        game.Run(0.2);
        var cells = window.Rewards.Object.Children.Where(cell => cell.Active).Select(cell => cell.Find<ActionViewModel>()!).ToList();
        // From left to right these are palms, panda, flowers, coins, diamonds and experience. The
        // order is not that of the text, and HowlAction and "none" get no cell.
        Assert.Equal(["3x", "1x", "2x", "200", "3", "25"], cells.Select(cell => cell.Amount!.Content));
        game.Until(() => cells.TrueForAll(cell => cell.Icon.Sprite is not null), "the pictures are taken");

        // Cell 4 holds the diamonds, whose amount of 3 the tooltip must repeat.
        game.Player.Point(cells[4].Icon.ToPixels(new(20, 20)));
        game.Run(0.6);
        game.Picture("rewards");
        Assert.Equal("You get this many: 3", game.Host.World.Find<Tooltip>()?.Content);
    }

    [Fact]
    public void What_a_reply_grants_counts_once_although_its_flight_is_cut_off()
    {
        game.Start(player => player.Level(5).Coins(0).Park("park_nocta"));
        // The server fills in the reply, so the game gets what was really granted, the drawn
        // flowers included.
        var granted = game.OnServer(player =>
            game.Server.Services.GetRequiredService<Rewards>().GrantInReply(player, Entry.ParseAll($"{Everything}; {Surprise}")));
        Read(granted).ExecuteReply(Vector2.Zero);
        // The coins count at once, before their flight has ended. Changing the park then cuts the
        // flight short, and the sum must neither grow nor shrink.
        Assert.Equal(200, game.Coins);
        game.Run(0.3);
        game.Go("park_nocta");
        Assert.Equal(200, game.Coins);
    }

    [Fact]
    public void The_game_and_the_server_make_the_same_of_each_action()
    {
        game.ServeTriggers($"all|LevelReachedCondition target=2|{Everything}; UnlockProductAction product_id=product_animal_pony; "
            + "IncreaseBuyLimitAction product_id=product_animal_goat amount=2; AddProductAction product_id=product_animal_goat amount=1; "
            + "EnsureProductBuyableAction product_id=product_animal_fennec amount=1; "
            + "AddProductAction product_id=product_animal_pony amount=1|0||");
        // A BuyCount of 99 lies above the limit for the fennec, so EnsureProductBuyableAction has
        // something to lower.
        game.Start(player => player.Stock("animal_fennec").With<Fennic.Server.Features.Warehouse.Stock>(
            stock => stock.Plain("product_animal_fennec")!.BuyCount = 99));
        // These 60 points lift the player to level 2, which sets off the trigger and all of its
        // actions.
        new GrantXp(60).Execute();
        var fennecs = Warehouse.GetProduct("product_animal_fennec")!;
        // Room for exactly one more purchase: the count is brought down to one below the limit at
        // level 2.
        Assert.Equal(fennecs.ProductTemplate.GetExtensionData<IShopItem>()!.GetCurrentBuyLimit(2) - 1, fennecs.BuyCount);
        Assert.True(Warehouse.IsProductManuallyUnlocked("product_animal_pony"));
        // Only the two from IncreaseBuyLimitAction count here; the goat that was added as a
        // present does not change the number.
        Assert.Equal(2, Warehouse.GetProduct("product_animal_goat")!.BuyLimitActionIncrease);
    }

    [Fact]
    public void An_action_that_fails_reports_nothing_and_holds_up_no_other()
    {
        game.NeedNotAgree("no command tells the server of these rewards");
        game.Start();
        var reports = Read($"{Surprise}; HowlAction; AddProductAction product_id=product_deco_tree_palm amount=1; none").ExecuteAll();
        // Each action keeps its place in the list, with an empty report if it failed, so the
        // palm's two entries are found at index 2.
        Assert.Equal([0, 0, 2, 0], reports.Select(report => report.Count));
        Assert.Equal(Warehouse.GetProduct("product_deco_tree_palm")!.Id, reports[2]["user_product_id"]);
    }

    [Fact]
    public void What_the_game_does_not_know_costs_only_its_own_cell()
    {
        var window = SampleRewards.Show(game);
        var actions = Read("AddProductAction product_id=product_dragon amount=1; AddAnimalBabyAction animal_id=animal_dragon amount=1");
        // The product is set by hand as if it had been drawn, once to one that the game does not
        // know and once to the palm.
        foreach (var drawn in (string[])["product_dragon", "product_deco_tree_palm"])
            actions.Add(new AddRandomBoosterProductAction { AddedProduct = new() { ProductId = drawn } });
        window.Rewards.ShowRewards(actions);
        // Of the four actions three name something unknown, so a single cell remains, the palm's.
        var cell = Assert.Single(window.Rewards.Object.Children, cell => cell.Active).Find<ActionViewModel>()!;
        Assert.Equal(game.Service<IProductManager>().GetTemplate("product_deco_tree_palm").Translation, cell.Action!.GetName());
        Assert.False(game.Service<IAllParksManager>().IsParkUnlockNeededForActionRewards(actions, out _, out _));
        // An action whose product has not been drawn yet has nothing to let fly, and says so by
        // returning false.
        Assert.False(((IVisualizableAction)Read(Surprise)[0]).PlayExecuteEffect(Vector2.Zero));
    }

    [Fact]
    public void An_invitation_and_the_piggy_bank_show_what_they_give()
    {
        game.NeedNotAgree("no command tells the server of these rewards");
        game.Start(player => player.Diamonds(0).With<PiggyBanks.Bank>(bank => bank.Amount = 3000));
        var reports = Read("GrantReferrerRewardAction promo_reward_id=vip_paket; GrantReferrerRewardAction promo_reward_id=lost").ExecuteAll();
        // The unknown reward still gives a report, but with an empty list of products.
        Assert.Equal([1, 0], reports.Select(report => ((List<string>)report["user_product_ids"]!).Count));
        game.Until(() => game.Shows("3x") && game.Shows("50"), "the present is shown");
        game.Run(1.5);
        game.Picture("invitation");
        game.Answer("OK");

        Read("OpenPiggyBankAction; OpenPiggyBankAction").ExecuteAll();
        game.Until(() => game.Shows("30"), "so is what the piggy bank held");
        // The invitation gave 50 and the piggy bank 30 for the 3000 in it. The second opening
        // finds it empty and adds nothing.
        Assert.Equal(80, game.Diamonds);
    }

    [Fact]
    public void A_reward_may_need_a_park_that_the_player_has_not_got()
    {
        game.Start();
        var parks = game.Service<IAllParksManager>();
        // The pattern matches only a list with exactly one park in it, so an animal that may also
        // live elsewhere is passed over.
        var owl = game.Service<IProductManager>().GetTemplates().First(product =>
            product.ParkTypes is [ParkType.Nocta] && $"{product.Id}".StartsWith("product_animal"));
        var rewards = Read($"GrantXpAction amount=1; AddProductAction product_id={owl.Id} amount=1");
        Assert.False(parks.IsParkUnlockNeededForActionRewards(Read(Everything), out _, out var category));
        // Where no park is needed, the category comes back as All.
        Assert.Equal(ConstructionCategory.All, category);
        Assert.True(parks.IsParkUnlockNeededForActionRewards(rewards, out var needed, out category));
        Assert.Equal(("park_nocta", ConstructionCategory.Animal), (needed, category));
        Assert.True(parks.DoesActionListOnlyContainParkType(rewards, ParkType.Nocta));
        Assert.False(parks.DoesActionListOnlyContainParkType(rewards, ParkType.Main));
        // An empty list belongs to no park, although one might expect "only" to hold for it.
        Assert.False(parks.DoesActionListOnlyContainParkType([], ParkType.Main));

        game.Restart(player => player.Park("park_nocta"));
        // The service is fetched again because the one above belongs to the run before the
        // restart.
        Assert.False(game.Service<IAllParksManager>().IsParkUnlockNeededForActionRewards(rewards, out _, out _));
    }

    [Fact]
    public void The_ranges_of_generated_tasks_are_read_by_their_own_names()
    {
        var ranges = RemoteServices.Converter.DeserializeObject<List<VOGeneratableAction?>>(
            """[{"_id": "GrantSeasonPassXpRangeAction", "type": "Other", "max_amount": 9}, {"_id": "GrantXpAction"}]""")!;
        // The name under "_id" decides and "type" is passed over. Without a min_amount the minimum
        // is 1.
        Assert.Equal(("GrantXpAction", 1, 9), (ranges[0]!.GenerateType, ranges[0]!.MinAmount, ranges[0]!.MaxAmount));
        // GrantXpAction is the name of the action itself and not of a range, so the entry becomes
        // null but keeps its place in the list.
        Assert.Null(ranges[1]);
        var best = RemoteServices.Converter.DeserializeObject<VOGeneratableCondition>("""{"_id": "BreedBestAnimalGenerated"}""")!;
        Assert.Equal(("AnimalsBredCondition", 0), (best.GenerateType, best.Chance));
    }

    private static List<IAction> Read(string actions) => Read(Entry.ParseAll(actions));

    /// <summary>
    /// Writing with the server's options and reading with the game's converter takes the same way
    /// as a real reply, so a name that the two sides spell differently shows up here.
    /// </summary>
    private static List<IAction> Read(IEnumerable<Entry> actions) =>
        RemoteServices.Converter.DeserializeObject<List<IAction>>(JsonSerializer.Serialize(actions, Wire.Options))!;
}
