/*
 * Prepares a player whose deeds and parks are known, then checks that the game's progress and the
 * server's count agree for a long table of conditions. Prepare raises the tallies in Deeds and
 * furnishes two parks; Rows turns the short table lines into full condition texts, which are
 * watched in the game and counted on the server. The comparison runs in the first park and again,
 * with the same watched conditions, after the journey to the second. Another test follows a single
 * bench as a ghost, as a placed thing and after its removal.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Shop.Browsing;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Content;
using Halvorn.Fennic.Server.Features.Employees;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Enclosures;
using static Halvorn.Tests.Play.Conditions.ConditionHands;
using static Halvorn.Tests.Play.Enclosures.PreparedEnclosures;

namespace Halvorn.Tests.Play.Conditions;

public sealed class CountingTests : PlayTest
{
    private const string Main = "park_main", Valley = "park_zaz_second";

    /// <summary>
    /// Many numbers in Table follow from these entries, so a change here can need its rows changed
    /// too. The flower's 2 and the tree's 5 make PopularityCollected 7, the terrain's 3 and 4 make
    /// TerrainEdited 7, and 2 people for 7 days with 3 for 1 day make AllEmployeesDaysHired 17.
    /// FeedAnimal without a food type expects 5, the free 2 and 3, and leaves the premium 7 to its
    /// own row.
    /// </summary>
    private static readonly Tally[][] Deeds =
    [
        Tallies.BuildingBuilt("store", Main), Tallies.BuildingBuilt("store", Valley), Tallies.BuildingBuilt("guild", Main),
        Tallies.DecorationBuilt("Flower", Main, 2, null), Tallies.DecorationBuilt("Tree", Valley, 5, null),
        Tallies.EnclosureBuilt("Terra_Forest"), Tallies.EnclosureBuilt("Grass"), Tallies.EnclosureDecoBuilt("Ice"),
        Tallies.EnclosureObjectBuilt("Toy", Main), Tallies.EnclosureObjectBuilt("Lair", Valley), Tallies.AnimalPlaced("Grass"),
        Tallies.Built("deco_bench_wood"), Tallies.GroundBuilt(), Tallies.ConstructionFinished("building_guild"),
        Tallies.EnclosureExtended("enclosure_grass_small"), Tallies.BuildingUpgraded("store", Valley), Tallies.UpgradeStarted(),
        Tallies.ExtensionBought(Main), Tallies.ExtensionGranted(Valley),
        Tallies.TerrainEdited(new Dictionary<string, int> { ["terrain_grass"] = 3, ["terrain_jungle"] = 4 }),
        Tallies.Fed("animal_fennec", "Steppe", "Free", 2), Tallies.Fed("animal_rabbit", "Grass", "Free", 3),
        Tallies.Fed("animal_rabbit", "Grass", "Premium", 7),
        Tallies.NeedFulfilled("animal_fennec", "Food", 2), Tallies.NeedFulfilled("animal_fennec", "Play", 4),
        Tallies.NeedFulfilled("animal_rabbit", "Food", 3), Tallies.NeedFulfilled("animal_fennec", "Pet_Rehab", 1),
        Tallies.Petted("animal_fennec", "Steppe", Main), Tallies.Petted("animal_rabbit", "Grass", Main),
        Tallies.Bred("animal_fennec", Main, 2), Tallies.Bred("animal_fennec", Valley, 1), Tallies.Bred("animal_rabbit", Main, 1),
        Tallies.Bred("animal_owl", "park_nocta", 1), Tallies.BreedingStarted(),
        Tallies.Freed("animal_rabbit", baby: true, 2), Tallies.Freed("animal_rabbit", baby: false, 3),
        Tallies.PatientBought("animal_deer"), Tallies.PatientCured("animal_deer"), Tallies.PatientCured("animal_lynx"),
        Tallies.PatientFreed("animal_deer"), Tallies.PatientTransported("animal_lynx"),
        Tallies.TeamHired("employee_zookeeper", Main, 2, 7), Tallies.TeamHired("employee_gardener", Valley, 3, 1),
        Tallies.Sold("product_deco_bench_wood", 4), Tallies.Converted("product_animal_macaw", 3), Tallies.DustCollected(40),
        Tallies.BoosterOpened("booster_ingame"), Tallies.MinigameFinished("HuntCrows", 2), Tallies.WasteCollected(6),
        Tallies.PlantsWatered(8), Tallies.CharactersCollected(9), Tallies.FriendsHelped(11), Tallies.ContestCardsDonated(12),
    ];

    /// <summary>Without "Condition", and with what each counts in whichever park the player is.</summary>
    private const string Table = """
        BuildingBuilt 3; BuildingBuilt sub_type=store 2; BuildingBuilt sub_type=store park_template_id=park_main 1
        DecorationBuilt 2; DecorationBuilt sub_type=flower 1; DecorationBuilt sub_type=flower park_template_id=park_zaz_second 0
        PopularityCollected 7; PopularityCollected decoration_sub_type=Tree 5
        EnclosureBuilt 2; EnclosureBuilt sub_type=Terra_Forest 1; EnclosureDecoBuilt enclosure_type=ice 1
        EnclosureObjectBuilt 2; EnclosureObjectBuilt park_template_id=park_main 1; EnclosureObjectBuilt object_type=Lair 1
        AnimalBuilt 1; AnimalBuilt category=steppe 0; ItemBuilt object_id=deco_bench_wood 1; GroundBuilt park_template_id=park_terra 1
        ConstructionFinished object_id=building_guild 1; EnclosureExtended enclosure_template_id=enclosure_grass_small 1
        UpgradeBuildingTypeFinished sub_type=store 1; UpgradeBuildingTypeFinished sub_type=store park_template_id=park_main 0
        UpgradesStarted 1; ParkExtended 1; ParkExtended park_template_id=park_zaz_second 1
        TerrainEdited 7; TerrainEdited terrain_template_id=terrain_jungle 4
        FeedAnimal 5; FeedAnimal food_type=premium 7; FeedAnimal category=grass 3; FeedAnimal category=grass animal_id=animal_fennec 2
        AnimalNeedFulfilled 10; AnimalNeedFulfilled specific_need_type=food 5; AnimalNeedFulfilled animal_id=animal_fennec 6
        AnimalNeedFulfilled animal_id=animal_fennec specific_need_type=Pet_Rehab 1
        PetAnimal 2; PetAnimal category=grass 1; PetAnimal animal_id=animal_fennec park_template_id=park_main 2
        AnimalsBred 5; AnimalsBred animal_id=animal_fennec 3; BreedingsStarted 1
        AnimalVarietyBred 2; AnimalVarietyBred park_template_id=park_zaz_second 1
        AnimalsFreed animal_id=animal_rabbit 3; AnimalsFreed animal_id=animal_rabbit animal_age_type=Baby 2
        AnimalsFreed animal_id=animal_rabbit animal_age_type=Both 5
        AnimalBought 1; AnimalBought animal_id=animal_lynx 0; AnimalHealed 2; AnimalHealed animal_id=animal_deer 1
        RehabAnimalFreed animal_id=animal_deer 1; RehabAnimalTransport 1; RehabAnimalTransport animal_id=animal_deer 0
        EmployeesHired 5; EmployeesHired employee_type=Zookeeper 2; EmployeesHired park_template_id=park_zaz_second 3
        AllEmployeesDaysHired 17; EmployeesInPark 2; EmployeesInPark park_template_id=park_main 0
        ItemSold object_id=product_deco_bench_wood 4; ConvertProduct 3; ProductCompleted product_id=product_animal_macaw 3
        DustCollected 40; BoosterOpened 1; BoosterOpened booster_template=booster_premium 0; MinigameFinished game_type=huntcrows 2
        WasteCollected 6; PlantsWatered 8; NpcsCollected 9; FriendHelped 11; GuildContestCardsDonated 12
        AnimalInPark object_id=animal_rabbit 3; AnimalInPark object_id=animal_rabbit park_template_id=park_main 2
        AnimalInPark object_id=animal_rabbit level=3 1; AnimalInPark level=3 2
        AnimalsInPark 4; AnimalsInPark category=jungle 1; AnimalsInPark park_template_id=park_terra 0
        AnimalsInPark rarity=legendary 1; AnimalsInPark rarity=legendary rarity_operator=equalsOrLess 4
        AnimalsInPark rarity=common rarity_operator=equalsOrGreater 4
        AnimalVarietyInPark 2; AnimalVarietyInPark park_template_id=park_main 1; AnimalVarietyInPark level=4 0
        DecorationVarietyInPark sub_type=locomotive 0; DecorationVarietyInPark park_template_id=park_terra 0
        EnclosureObjectVarietyInPark enclosure_object_type=Feeding 1; EnclosureObjectVarietyInPark enclosure_object_type=Toy 0
        ItemInPark object_id=deco_bench_stone 2; ItemInPark object_id=object_trough_grass park_template_id=park_main 1
        LevelPercentReached level=19 percent=99 1; LevelPercentReached level=20 1; LevelPercentReached level=20 percent=1 0
        PlayerHasBalance currency=default target=500 500; PlayerHasBalance currency=default target=501 0
        PlayerHasBalance currency=default compare_type=LessThan target=500 500
        PlayerHasBalance currency=default compare_type=LessThan target=499 0
        FeatureUnlocked feature=bulldozer 1; AnyProductPartInWarehouse 1
        TriggerExecuted trigger_id=trigger_guest_vera 1; TriggerExecuted trigger_id=trigger_guest_lina 0; Date time=4000000000 0
        PaymentPackageNotActive package_id=nothing 1; ItemBought product_id=product_deco_bench_wood 0; Referrer user_ref=poster 0
        """;

    /// <summary>What these count depends on the parks that the content gives a new player.</summary>
    private const string Unnumbered = """
        DecorationPopularityInPark; DecorationPopularityInPark decoration_sub_type=bench; DecorationVarietyInPark; GroundVarietyInPark
        EnclosureDecoVarietyInPark; StoreVarietyInPark; UpgradesAvailable; ParkExtensionsAvailable; XpCollected; DaysPlayed
        DecorationVarietyInPark sub_type=bench; DecorationVarietyInPark sub_type=bench park_template_id=park_zaz_second
        BeInPark park_id=park_zaz_second; FeatureUnlocked feature=worldmap; FeatureUnlocked feature=terraterrain
        """;

    /// <summary>
    /// Some rows of Table settle which of two filters wins. FeedAnimal with category=grass and
    /// animal_id=animal_fennec expects 2, the fennec's meals and not the rabbit's 3; PetAnimal with
    /// the fennec and park_main expects 2, which takes in the rabbit petted there. The 500 coins
    /// probe the borders of PlayerHasBalance: LessThan target=500 still counts 500, and target=499
    /// gives 0.
    /// </summary>
    [Fact]
    public void Game_and_server_count_alike_wherever_the_player_is()
    {
        game.Start(Prepare);
        // The count is what follows the last space, since parameters are set apart by spaces too:
        // "BuildingBuiltCondition sub_type=store 2" is split before the 2. Rows of Unnumbered get
        // null and only have to agree on both sides. The watched text gets calc_start_count=false
        // so that what was there before registering is counted.
        var rows = Rows(Table)
            .Select(row => (Condition: row[..row.LastIndexOf(' ')], Count: (long?)long.Parse(row[row.LastIndexOf(' ')..])))
            .Concat(Rows(Unnumbered).Select(row => (Condition: row, Count: (long?)null)))
            .Select(row => (row.Condition, row.Count, Watched: Watch($"{row.Condition} calc_start_count=false"))).ToList();
        ContentTests.AssertNo(Faults());
        ContentTests.AssertNo(rows.SelectMany(row => ContentTests.FaultsOfRow(row.Watched)));
        // Terrain has no row in the tables; its two counts are compared here, before the journey.
        Assert.Equal(game.CountOnServer("TerrainInParkCondition"), Watch("TerrainInParkCondition").Progress);

        game.Go(Valley);
        // Faults is a lazy query, so this call reads the progress and asks the server afresh, for
        // conditions that were registered in the other park. One that loses or doubles its count
        // on the way shows up here.
        ContentTests.AssertNo(Faults());

        // The server knows only the most that can come, which must never be fewer than the game counts.
        foreach (var visitors in Rows("VisitorsInPark; VisitorsInPark park_template_id=park_zaz_second"))
            Assert.InRange(game.CountOnServer(visitors)!.Value - Watch(visitors).Progress, 0, 4);

        // A row fails when the two sides differ, or when they agree on a number other than the one
        // in the table. Without a number the server's count is compared with itself and passes. A
        // null from the server differs from the game's progress and is therefore a fault.
        IEnumerable<string> Faults() =>
            from row in rows
            let server = game.CountOnServer(row.Condition)
            where row.Watched.Progress != server || server != (row.Count ?? server)
            select $"{row.Condition}: game {row.Watched.Progress}, server {server}, expected {row.Count}";
    }

    [Fact]
    public void A_row_leads_to_the_thing_and_counts_it_when_it_is_placed_but_not_its_ghost()
    {
        game.Start(player => player.Level(12).Stock("deco_bench_stone"));
        // No fountain was put in stock, so this click has to open the shop; the stone bench in
        // stock sends the next one to the warehouse.
        Assert.Equal(typeof(ShopWindow), Lead("DecorationBuiltCondition sub_type=fountain"));
        Assert.Equal(typeof(WarehouseWindow), Lead("DecorationBuiltCondition sub_type=bench"));
        string[] watched =
        [
            "ItemBuiltCondition object_id=deco_bench_stone", "ItemInParkCondition object_id=deco_bench_stone",
            "DecorationVarietyInParkCondition sub_type=bench", "DecorationPopularityInParkCondition decoration_sub_type=bench",
        ];
        // One set is registered before the bench is dragged out, the other while it still waits to
        // be confirmed. The second shows whether counting at registration takes in the ghost.
        var early = Array.ConvertAll(watched, Watch);
        var before = Array.ConvertAll(early, condition => condition.Progress);
        game.Drag("Mosaic bench", 30, 32);
        var late = Array.ConvertAll(watched, Watch);
        Assert.Equal(before, late.Select(condition => condition.Progress));

        game.Click("ConfirmButton");
        game.SendBatch();
        var counted = Array.ConvertAll(watched, condition => game.CountOnServer(condition)!.Value);
        // Without this rise, the equality below could hold although neither side had noticed the
        // bench.
        Assert.All(before.Zip(counted), pair => Assert.True(pair.Second > pair.First));
        Assert.Equal([.. counted, .. counted], early.Concat(late).Select(condition => condition.Progress));

        game.Thing("deco_bench_stone", 30, 32).GetModule<ParkObjectDataProvider>()!.CommitEntityRemoval(duplicateRemoval: false);
        // The first condition keeps its 1 because it counts the act of building; the other three
        // read what stands in the park and fall back to their earlier values.
        Assert.Equal([1, .. before[1..]], early.Select(condition => condition.Progress));

        Type? Lead(string condition)
        {
            Type? opened = null;
            // The subscription ends with the method. If no Navigate message comes during the run
            // the result is null, which matches neither window.
            using var listening = game.Service<IMessageBus>().Subscribe<Navigate>(message => opened = message.ScreenType);
            ((ITaskCondition)Read(Entry.Parse(condition))).OnClick();
            game.Run(1);
            return opened;
        }
    }

    /// <summary>
    /// The suffix goes before the first space, or to the end of a row that has none: "BuildingBuilt
    /// 3" becomes "BuildingBuiltCondition 3". Empty entries aren't dropped, so a trailing semicolon
    /// or a blank line in a table would produce a row that reads just "Condition".
    /// </summary>
    private static IEnumerable<string> Rows(string table) => table.Split([';', '\n'], StringSplitOptions.TrimEntries)
        .Select(row => row.Insert($"{row} ".IndexOf(' '), "Condition"));

    /// <summary>
    /// The order matters: things placed before In(Valley) stand in the first park, later ones in
    /// the second. Two rabbits there and one here make AnimalInPark 3, with 2 for park_main, and a
    /// stone bench in both parks makes ItemInPark 2.
    /// </summary>
    private static void Prepare(PreparedPlayer prepared) => prepared.Level(20).Coins(500).Features("bulldozer")
        .Stock("product_animal_macaw_part")
        .Furnished(MeadowX, MeadowY, "animal_rabbit", "animal_rabbit", "object_trough_grass")
        .Place("deco_bench_wood", 30, 32).Place("deco_bench_stone", 30, 34).Place("building_store_ice_small", 33, 30)
        .With<PlayerStatistics>(statistics => Array.ForEach(Deeds, statistics.Raise))
        .In(Valley).Place("deco_bench_stone", 30, 34)
        .Enclosure("enclosure_grass_small", 28, 20, "animal_rabbit").Enclosure("enclosure_jungle_small", 28, 40, "animal_macaw")
        .With(player =>
        {
            // This reaches the animals of the second park alone, so level=3 counts 2, and 1 when
            // narrowed to rabbits.
            player.Park.Animals.ForEach(animal => animal.Level = 3);
            player.Park.Animals[^1].VariantId = "golden";
            // Team a has a day left and team b ran out a second ago, so EmployeesInPark expects 2
            // although four people are on record, and 0 for park_main.
            player.Park.State.EmployeeTeams.AddRange(Team(player.Now.AddDays(1), "a"), Team(player.Now.AddSeconds(-1), "b"));
        });

    /// <summary>
    /// Each character of "12" becomes one employee, so team a holds a1 and a2 and no id is shared
    /// with team b.
    /// </summary>
    private static EmployeeTeam Team(DateTimeOffset end, string name) => new()
    {
        Id = name, ContractTime = end,
        Employees = [.. "12".Select(number => new Employee { Id = $"{name}{number}", EmployeeId = "employee_gardener" })],
    };
}
