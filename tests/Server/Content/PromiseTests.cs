/*
 * Checks the game's tables against each other and against the running rules, so that no row
 * promises what a player can't get. Some tests only compare rows; others use Change to alter a
 * stored player directly, placing things and setting levels, and then ask the features what he
 * would be told or offered. Each fault becomes a line that names the table and the row, and
 * AssertNo fails with all the lines at once. Place, PlaceWhereItBelongs and IsReached do the work
 * for the goals, and rely on the parks having been created first.
 */
using System.Text.RegularExpressions;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Placing;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Calls;
using Halvorn.Fennic.Server.Content;
using Halvorn.Fennic.Server.Features.Achievements;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Conditions;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Dialogues;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Events;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.PersonalizedOffers;
using Halvorn.Fennic.Server.Features.ShellGame;
using Halvorn.Fennic.Server.Features.Tasks;
using Halvorn.Fennic.Server.Features.Warehouse;
using Halvorn.Fennic.Server.Json;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Server.Content;

/// <summary>Goes through the tables level by level, and names the rows that would let a player down.</summary>
public sealed class PromiseTests : TestServer
{
    private IReadOnlyList<ParkRow> Parks => Feature<Tables>().Read<ParkRow>("parks");

    /// <summary>A second nursery or staff house in a park does nothing, and each park that has room for them needs its own.</summary>
    private IEnumerable<Product> OnceInEachPark => Feature<Catalogue>().All
        .Where(product => product is { ConstructionInfo.ConstructionType: "Building", ShopInfo.BuyLimitIncrease: > 0 });

    [Fact]
    public async Task Each_goal_can_be_reached_with_what_there_is_by_then()
    {
        var client = await Play();
        AssertNo(await Change(client, player =>
        {
            // All parks exist from the start, since PlaceWhereItBelongs expects to find them; it
            // passes over those whose level isn't reached yet.
            foreach (var park in Parks.Where(park => player.ParkOf(park.Id) is null)) Feature<StartParks>().Create(player, park.Id);
            player.Get<OwnParks>().Current = ParkTemplates.Main;
            var faults = new List<string>();
            var tasks = Feature<TaskTemplates>().Rows;
            // Things stay from one level to the next, so level 12 is judged with all that levels 1
            // to 12 sell. Placing comes before judging, because what a level opens may serve the
            // goals of that same level.
            foreach (var level in Enumerable.Range(1, tasks.Max(task => task.Level)))
            {
                foreach (var product in Feature<Catalogue>().All)
                    if (product.ShopInfo is { Price: not null } && product.MinLevel == level) PlaceWhereItBelongs(player, product, level);
                faults.AddRange(
                    from task in tasks
                    where task.Level == level
                    from condition in task.Conditions
                    where !IsReached(player, condition)
                    select $"tasks.tsv: {task.Id}: {condition.Values}");
            }
            // Colours are placed only after the tasks have been judged, so that no task passes
            // thanks to one of them.
            foreach (var colour in Feature<Catalogue>().All.Where(product => product.ConstructionInfo?.VariantId is not null))
            {
                var rare = Entry.Parse($"AnimalsInParkCondition rarity={Wire.Key($"{colour.Rarity}")} rarity_operator=equals");
                // Counting before and after shows whether this one animal counts under its own
                // rarity, whatever already stands in the park.
                var before = Feature<ConditionChecks>().Count(player, rare);
                Place(player, player.Park, colour);
                if (Feature<ConditionChecks>().Count(player, rare) == before)
                    faults.Add($"variants.tsv: {colour.Id} doesn't count as {colour.Rarity}.");
            }
            // Achievements are judged last, with everything placed. ToList runs the query inside
            // Change, while the player is still at hand.
            return faults.Concat(
                from stage in Feature<Tables>().Read<AchievementStage>("achievements")
                from condition in stage.Conditions
                where !IsReached(player, condition)
                select $"achievements.tsv: {stage.Id} {stage.Stage}: {condition.Values}").ToList();
        }));
    }

    [Fact]
    public void Nobody_is_asked_for_a_deed_before_the_story_has_brought_what_it_takes()
    {
        // Finds the first story task with the same type of condition, and wants all that precedes
        // it to precede the challenge too. If that story task comes after A, a daily task after A
        // passes, even if it doesn't wait for the story task itself. A type that no story task
        // uses is passed over.
        var tasks = Feature<TaskTemplates>();
        AssertNo(
            from task in tasks.Rows
            where task.Type is TaskType.Challenge or TaskType.Daily
            from condition in task.Conditions
            let first = tasks.Rows.FirstOrDefault(quest => quest.Type == TaskType.Task && quest.Conditions.Any(other => other.Type == condition.Type))
            where first?.After.All(Before(task).Contains) == false
            select $"tasks.tsv: {task.Id}: {condition.Type} comes with {first.Id}.");

        // Walks back through After to the very beginning, not just one step. This ends only
        // because the tasks don't wait for each other in a circle.
        IEnumerable<string> Before(TaskRow task) => task.After.SelectMany(id => Before(tasks[id]).Append(id));
    }

    /// <summary>Patients have needs of their own, and the window of an event is also open to who looks after them.</summary>
    [Fact]
    public void An_event_that_pays_more_for_a_need_does_so_in_the_hospital_too() => AssertNo(
        from row in Feature<Tables>().Read<EventRow>("events")
        let needs = row.Modifiers(active: true).OfType<NeedXpBonus>().Select(bonus => bonus.Need).OfType<string>().ToList()
        from need in needs
        where !need.EndsWith("_rehab", StringComparison.Ordinal) && !needs.Contains($"{need}_rehab")
        select $"events.tsv: {row.Id}: {need}");

    [Fact]
    public async Task What_is_given_or_offered_has_a_place_in_a_park_that_the_player_can_have()
    {
        var catalogue = Feature<Catalogue>();
        var client = await Play();
        AssertNo(
            from gift in Given()
            where !HasPlace(catalogue[gift.Product], gift.Level)
            select $"{gift.Table}.tsv: {gift.Id}: {gift.Product} at {gift.Level}");
        // Asks for an offer at each level from 1 to 60. Whoever has only his first park can use
        // nothing that isn't made for the main one, whatever his level.
        AssertNo(await Change(client, player => Enumerable.Range(1, 60).SelectMany(level =>
        {
            player.Get<StorySeen>().TutorialFinished = true;
            player.Get<Experience>().Level = level;
            // Without this, the offer made for the level before could still be the current one,
            // and the new level would go untested.
            player.Get<PersonalizedOffers.Offer>().StartDate = default;
            return Feature<PersonalizedOffers>().CurrentOffer(player)?.Items ?? [];
        }).Select(item => item.ProductId).Where(id => !catalogue[id].ParkTypes.Contains(ParkType.Main)).Distinct()
            .Select(id => $"The trader brings {id} to somebody who has only his first park.").ToList()));

        // Reads the raw cells rather than typed rows, so a gift is found in whichever column it
        // stands, and several in one cell are each found.
        IEnumerable<(string Table, string Id, string Product, int Level)> Given() =>
            from table in (string[])["levels", "tasks"]
            let cells = Feature<Tables>().Cells(table)
            let level = cells.Columns.IndexOf("level")
            from row in cells.Rows
            from gift in row.SelectMany(cell => Regex.Matches(cell, "AddProductAction product_id=(\\w+)"))
            select (table, row[0], gift.Groups[1].Value, int.Parse(row[level]));
    }

    /// <summary>The shop wouldn't sell him any of it either.</summary>
    [Fact]
    public async Task The_trader_brings_no_house_that_stands_already_and_nothing_for_members_of_guilds()
    {
        var client = await Play();
        // Gathers what must never be offered: products with terms for guilds, and the buildings
        // that PlacementRule counts as feature buildings.
        var useless = Feature<Catalogue>().All.Where(product => product.ShopInfo is { GuildTerms: not null }
            || product.ConstructionInfo is { ConstructionType: "Building", ObjectId: var id }
                && PlacementRule.IsFeatureBuilding(Feature<BuildingKind>()[id].BuildingType)).ToList();
        AssertNo(await Change(client, player =>
        {
            player.Get<StorySeen>().TutorialFinished = true;
            // The buildings must stand before any offer is drawn, as it is their presence that
            // should keep them out.
            foreach (var product in useless.Where(product => product.ConstructionInfo!.ConstructionType == "Building"))
                Place(player, player.Park, product);
            return Enumerable.Range(0, 600).SelectMany(week =>
            {
                // Runs through the levels 1 to 60 ten times, since one offer for each level could
                // miss a product by chance. The week is only a counter; no clock is moved.
                player.Get<Experience>().Level = week % 60 + 1;
                player.Get<PersonalizedOffers.Offer>().StartDate = default;
                return Feature<PersonalizedOffers>().CurrentOffer(player)?.Items ?? [];
            }).Select(item => item.ProductId).Intersect(useless.Select(product => product.Id)).ToList();
        }));
    }

    [Fact]
    public void Each_present_that_is_described_is_given()
    {
        var tables = Feature<Tables>();
        // The first column is skipped, so a row's own name doesn't count as giving the present.
        var all = tables.Names.SelectMany(name => tables.Cells(name).Rows).SelectMany(row => row.Skip(1)).ToList();
        AssertNo(
            from row in tables.Cells("premium").Rows
            where row[0] == "promo" && !all.Exists(cell => cell.Contains($"promo_reward_id={row[1]}"))
            select $"premium.tsv: {row[1]} is given by no trigger, task or level.");
    }

    [Fact]
    public void Each_level_of_trust_that_is_sold_brings_something()
    {
        // A lookup yields an empty sequence for a kind that is missing, so with no bonus rows at
        // all, each level sold is reported.
        var trust = Feature<Tables>().Read<Trust>("premium").ToLookup(row => row.Kind, row => row.Level);
        AssertNo(trust["level"].Except(trust["bonus"]).Select(level => $"premium.tsv: Level {level} of Albert's trust has no bonus."));
    }

    [Fact]
    public void No_shell_hides_an_offer_that_costs_less_in_the_shop()
    {
        // The factor turns diamonds into coins for the comparison. If it were 100, three pieces at
        // 50 coins would cost 150 in the shop, and a shell asking 2 diamonds, worth 200, would be
        // a fault. Products that the shop doesn't sell for coins are passed over.
        var (catalogue, rate) = (Feature<Catalogue>(), Feature<GameConstants>()["default_to_premium_factor"]);
        AssertNo(
            from shell in Feature<ShellGames>().GetShellGameConfig().SelectMany(game => game.Shells).Distinct()
            let product = catalogue[shell.Offer.Text("product_id")!]
            where product.ShopInfo?.Price is BalancePrice(var coins, Currency.Default)
                && coins * shell.Offer.Whole("amount") < shell.Price * rate
            select $"minigames.tsv: {shell.Offer.Values} for {shell.Price} diamonds");
    }

    [Fact]
    public async Task Each_park_has_its_nursery_and_its_staff_and_none_of_them_twice()
    {
        var all = Feature<Catalogue>().All.ToList();
        // Wherever shelters are sold, animals can breed, so the nursery must be sold there too.
        var shelters = all.Where(product => product.ShopInfo?.ShopCategories.Contains("shelter") == true)
            .SelectMany(product => product.ParkTypes);
        var faults = shelters.Distinct().Except(all.Single(product => product.Id == "product_building_breeding").ParkTypes)
            .Select(park => $"buildings.tsv: building_breeding isn't sold in {park}, where shelters are.").ToList();
        // Counts the parks open at a level in which the building may stand; the shop's limit at
        // that level must allow as many. With two such parks, a limit of 1 would leave one of them
        // without.
        faults.AddRange(
            from building in OnceInEachPark
            from park in Parks
            let needed = Parks.Count(other => other.Level <= park.Level && building.ParkTypes.Contains(other.Type))
            where building.MinLevel <= park.Level && building.ShopInfo!.Terms.LimitAt(park.Level, default) < needed
            select $"buildings.tsv: {building.Id}: {needed} are needed at level {park.Level}.");

        var client = await Play();
        foreach (var building in OnceInEachPark)
        {
            // Level 60 and a million coins rule out the other grounds for refusal, so that what
            // stands in the park is what decides.
            await Change(client, player =>
            {
                (player.Get<Experience>().Level, player.Get<Wallet>()[Currency.Default]) = (60, 1_000_000);
                Place(player, player.Park, building);
                return true;
            });
            var order = new
            {
                id = building.Id, amount = 1, shop_type = "product", user_product_id = ObjectId.New(),
                price_payed = building.ShopInfo!.Price,
            };
            var answer = (await client.Execute(client.Command("buyItem", order))).Single();
            // The result is a code in which 0 means sold. A missing result is a fault as well,
            // because it doesn't show that the purchase was refused.
            if ((int?)answer["data"]?["result"] is null or 0) faults.Add($"buildings.tsv: {building.Id} is sold again where one stands.");
        }
        AssertNo(faults);
    }

    [Fact]
    public async Task Each_park_opens_with_the_building_that_leads_there()
    {
        var client = await Play();
        var closed = new List<string>();
        foreach (var park in Parks.Where(park => park.OpenedBy.StartsWith("building_")))
        {
            // The park is emptied, so that nothing, not even the building of the round before, is
            // in the way at 28, 28. The level is just the one at which the new park should open.
            var stack = await Change(client, player =>
            {
                player.Get<Experience>().Level = park.Level;
                player.Get<OwnParks>().Current = ParkTemplates.Main;
                player.Park.Clear();
                return player.Get<Stock>().Add($"product_{park.OpenedBy}", 1, player.Now).Id;
            });
            await client.Do("createBuilding", new
            {
                prototype_id = park.OpenedBy, cell_x = 28, cell_y = 28, rotation = 0.0, forced_id = ObjectId.New(), user_product_id = stack,
            });
            // A refusal is noted instead of thrown on, so the remaining parks are still tried.
            try { await client.Call("park", "changeToUnlockedParkOfUser", "me", ParkTemplates.Main, park.Id); }
            catch (ServerError error) { closed.Add($"parks.tsv: {park.Id}: {error.Message}"); }
        }
        AssertNo(closed);
    }

    private static void AssertNo(IEnumerable<string> faults)
    {
        // Joining is what runs a query that was handed over unfinished, and it happens just once.
        if (string.Join('\n', faults) is not "" and var all) Assert.Fail(all);
    }

    /// <summary>At this level, the player can have a park for it.</summary>
    private bool HasPlace(Product product, int level) => Parks.Any(park => park.Level <= level && product.ParkTypes.Contains(park.Type));

    private void PlaceWhereItBelongs(Player player, Product product, int level)
    {
        // Things without ConstructionInfo can't be placed, and NPCs are left out as well.
        if (product.ConstructionInfo is null or { ConstructionType: "NPC" }) return;
        foreach (var park in Parks.Where(park => park.Level <= level && product.ParkTypes.Contains(park.Type)))
            Place(player, player.ParkOf(park.Id)!, product);
    }

    private void Place(Player player, Park park, Product product)
    {
        var thing = product.ConstructionInfo!;
        // Asks each kind of object whether it knows the id. Single throws if none or more than one
        // does, so a thing can't be skipped unnoticed. The same spot serves for everything, as
        // these tests count things and don't lay out a park.
        FeatureIndex.Features.Select(Server.Services.GetRequiredService).OfType<IObjectKind>()
            .Single(kind => kind.Find(thing.ObjectId) is not null).Place(player, park, thing.ObjectId, 30, 30, 0);
        // Only animals have colours here, and the one just placed is the last in the list, so this
        // must directly follow the placing.
        if (thing.VariantId is not null) park.Animals[^1].VariantId = thing.VariantId;
    }

    /// <summary>Kinds must suffice; of each of them, the player can have more.</summary>
    private bool IsReached(Player player, Entry condition)
    {
        // Only conditions on what stands in a park can be judged by placing things. Those about
        // visitors or employees, those starting with "Be" and all other types pass as reached.
        if (!condition.Type.EndsWith("InParkCondition") || condition.Type.StartsWith("Visitors") || condition.Type.StartsWith("Employees")
            || condition.Type.StartsWith("Be")) return true;
        // For varieties the whole target counts, and of a range its upper end: "3..5" asks for 5,
        // and a missing target for 1. Anything else needs just one.
        var target = condition.Type.Contains("Variety") ? int.Parse((condition.Text("target") ?? "1").Split("..")[^1]) : 1;
        return Feature<ConditionChecks>().Count(player, condition) >= target;
    }

    private sealed record Trust(string Kind, int Level);
}
