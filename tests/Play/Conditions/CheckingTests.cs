/*
 * Sets the server's view of a condition against the game's own, with the same written text given
 * to both sides through ConditionHands. The first test asks the server alone whether conditions
 * hold; the others compare the progress of watched conditions with the server's counts. A
 * condition that has to hear an event is watched before it happens, and where commands were
 * executed SendBatch comes before the server is asked.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Bulldozer;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Npcs;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Guidance.Cutscenes;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Dialogues;
using Halvorn.Fennic.Server.Features.Employees;
using Halvorn.Fennic.Server.Features.Parks;
using static Halvorn.Tests.Play.Conditions.ConditionHands;

namespace Halvorn.Tests.Play.Conditions;

public sealed class CheckingTests : PlayTest
{
    [Fact]
    public void The_server_checks_what_it_has_noted_and_refuses_no_opposite_that_may_hold_in_the_game()
    {
        game.Start(player => player.Level(12).Statistic("plants_watered", 5).With<StorySeen>(seen => seen.Dialogues.Add("heard")));
        new CutsceneFinishedCommand("shown").Execute();
        game.SendBatch();
        (string Condition, bool Holds)[] table =
        [
            ("DialogueFinishedCondition dialogue_id=heard", true), ("DialogueFinishedCondition dialogue_id=unheard", false),
            ("CutsceneFinishedCondition cutscene_id=shown", true), ("CutsceneFinishedCondition cutscene_id=unseen", false),
            ("CutsceneFinishedCondition cutscene_id=shown not_condition=true", true),
            ("AnyDialogueFinishedCondition dialogue_ids=unheard,heard", true),
            ("AnyDialogueFinishedCondition dialogue_ids=unheard,untold", false), ("AnyDialogueFinishedCondition", false),
            ("TaskNotRedeemedCondition task_ids=quest_99", true),
            ("PlantsWateredCondition not_condition=true", true), ("PlantsWateredCondition start_count=0 not_condition=true", false),
            ("LevelReachedCondition target=2 not_condition=true", false),
        ];
        // The server refuses a negated condition where its own numbers contradict it: five plants
        // against start_count=0, or level 12 against target=2. Without a start count the same five
        // plants are let through, and so is the negated cutscene although it was shown.
        ContentTests.AssertNo(table.Where(row => game.HoldsOnServer(row.Condition) != row.Holds).Select(row => row.Condition));
    }

    [Fact]
    public void The_game_counts_no_more_than_the_server_when_things_go_again()
    {
        const string Product = "product_deco_bench_wood", Bought = $"ItemBoughtCondition product_id={Product}";
        const string Benches = "DecorationVarietyInParkCondition sub_type=bench", Visitors = "VisitorsInParkCondition";
        const string Staff = "EmployeesInParkCondition";
        // The gardener works in the second park while the player is in the first, and the contract
        // ends 50 seconds after the start, so the run of 70 below takes the staff from 1 to 0.
        game.Start(prepared => prepared.Level(20).Coins(5000).Balance(Currency.Fuel, 10).Features("bulldozer")
            .Place("deco_bench_stone", 30, 32).Place("deco_flower_poppy", 30, 34)
            .In("park_zaz_second").With(player => player.Park.State.EmployeeTeams.Add(new EmployeeTeam
            {
                Id = "a", ContractTime = player.Now.AddSeconds(50), Employees = [new() { Id = "a1", EmployeeId = "employee_gardener" }],
            })));
        var (bought, benches, visitors, staff) = (Watch(Bought), Watch(Benches), Watch(Visitors), Watch(Staff));
        var (shop, kinds) = (game.Service<IShopManager>(), benches.Progress);
        var bench = shop.GetItem(Product)!;
        shop.BuyItem(bench, 2, null, null, false, null);
        Assert.Equal((2, 1), (bought.Progress, staff.Progress));

        // Selling one of the two bought benches takes that count from 2 to 1. The removal costs
        // one kind of bench; the poppy goes in the same request and must not lower the number
        // further.
        new SellShopProductCommand(bench, 1, game.Service<IProductManager>().GetWarehouse().GetProduct(Product)!.Id).Execute();
        game.Service<IPaymentManager>()
            .ExecuteRequest(new RemoveMultipleRequest([game.Thing("deco_bench_stone", 30, 32), game.Thing("deco_flower_poppy", 30, 34)]));
        game.Run(70);
        game.SendBatch();
        Assert.Equal((1, kinds - 1, 0), (bought.Progress, benches.Progress, staff.Progress));
        Assert.Equal([1, kinds - 1, 0], new[] { Bought, Benches, Staff }.Select(game.CountOnServer));

        // The message claims 500 visitors, yet progress has to stay between 0 and the server's
        // count, both included.
        game.Service<IMessageBus>().Publish(new CurrentVisitorsChangedMessage(this, 0, 500));
        Assert.InRange(visitors.Progress, 0, game.CountOnServer(Visitors)!.Value);
    }

    [Fact]
    public void What_was_reached_with_visitors_stays_reached_while_some_stay_away_from_a_hungry_animal()
    {
        game.Start(static player => player.Level(20).Watered());
        var drawn = game.CountOnServer("VisitorsInParkCondition")!.Value;
        // The target is the server's count itself, so the condition is fulfilled exactly at the
        // limit. The next two messages, one and two below it, would undo that if being fulfilled
        // simply followed the current number.
        var reached = Watch($"VisitorsInParkCondition target={drawn}");
        Assert.True(reached.Fulfilled);
        foreach (var there in (long[])[drawn - 1, drawn - 2])
            game.Service<IMessageBus>().Publish(new CurrentVisitorsChangedMessage(this, 0, (int)there));
        Assert.True(reached.Fulfilled);
    }

    [Fact]
    public void Guests_draw_visitors_to_the_park_that_they_were_sent_to_and_to_no_other()
    {
        const string Visitors = "VisitorsInParkCondition", Jungle = "park_zaz_second";
        game.Start(player =>
        {
            player.Level(20).Watered();
            for (var i = 0; i < 6; i++) player.Place("npc_grandpa", 0, 0);
            player.In(Jungle).Watered();
        });
        var guests = game.Service<INPCManager>();
        AssertAgreed();
        game.Go(Jungle);
        AssertAgreed();
        // ToList takes a copy first, because switching parks may change the collection being
        // walked.
        foreach (var guest in guests.NPCDataProviders.ToList()) guest.SwitchPark(Jungle);
        AssertAgreed();
        game.Go("park_main");
        AssertAgreed();
        game.Restart();
        AssertAgreed();

        // A new condition is watched at each call, so its progress comes from the parks and guests
        // as they are now and not from messages heard earlier.
        void AssertAgreed()
        {
            game.SendBatch();
            Assert.Equal(game.CountOnServer(Visitors), Watch(Visitors).Progress);
        }
    }
}
