/*
 * Checks that the park keeps time while the game runs, and that game and server reach the same
 * numbers after an absence. The first test counts messages on the bus and the calls to a listener
 * that leaves and returns at each step. The second writes staff, a bin, hungry enclosures and
 * animals into the stored JSON, quits, lets the clock go on and starts again. Same and StoredLogs
 * then turn the server's side into plain text that is compared with what the game holds.
 */
using System.Text.Json.Nodes;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Park.Simulation;

namespace Halvorn.Tests.Play;

public sealed class ParkLifeTests : PlayTest
{
    private const string MainPark = "park_main";

    [Fact]
    public void The_park_moves_on_each_three_seconds_and_is_reckoned_each_minute()
    {
        game.Start();
        game.Run(1);
        int ticks = 0, refreshes = 0, news = 0;
        var bus = game.Service<IMessageBus>();
        bus.Subscribe<GameTickMessage>(_ => ticks++);
        bus.Subscribe<SimTickMessage>(message =>
        {
            Assert.Equal(60, message.ParkState.ParkStateData!.BasePurchaseIncreasePerVisitor);
            refreshes++;
        });
        bus.Subscribe<ParkBackendSimulationMessage>(_ => news++);
        var restless = new Restless(game.Service<ParkSimulator>());
        game.Run(125);
        // 125 / 3 is 41.7, so 41 or 42 ticks fit, depending on where in a step the counting began.
        Assert.InRange(ticks, 41, 42);
        Assert.Equal(ticks, restless.Moves);
        // Two whole minutes lie within the 125 seconds.
        Assert.Equal((2, 2), (refreshes, news));

        // Also while he visits somebody.
        bus.Publish(new SwitchToOtherUserParkMessage(this, game.Neighbours[0], InstanceType.Friend));
        // Makes 187 seconds in all, which takes in a third minute. At most 62 ticks fit into them,
        // and the range allows two fewer around the journey.
        game.Run(62);
        Assert.Equal(3, refreshes);
        Assert.InRange(ticks, 60, 62);
    }

    [Fact]
    public void Game_and_server_reckon_the_same_for_an_absence()
    {
        game.Start();
        Hire("gardener", "garbageman", "zookeeper");
        Add("Building", new() { ["building_id"] = "building_waste_bin_small", ["cell_x"] = 34, ["cell_y"] = 24, ["current_waste"] = 7 });
        // The first enclosure of this layer gets its needs changed, and its id ties the new
        // rabbits to it.
        var home = game.Stored("Layer of Enclosure", MainPark)!;
        var enclosure = home["objects"]![0]!;
        foreach (var need in new[] { "food_time", "care_time", "play_time" }) enclosure[need] = 1;
        game.Store("Layer of Enclosure", MainPark, home);
        for (var i = 0; i < 3; i++)
            Add("Animal", new()
            {
                ["animal_id"] = "animal_rabbit", ["enclosure_instance_id"] = (string)enclosure["_id"]!["$oid"]!, ["cell_x"] = 28,
                ["cell_y"] = 30 + i, ["level"] = 1,
            });
        // The game has to be closed before the clock moves, or the 25 minutes wouldn't be an
        // absence.
        game.Quit();
        game.Pass(TimeSpan.FromMinutes(25));
        game.Start();
        game.Run(16);

        Same<DecorationDataProvider>(GameEntityTypeZaz.DECORATIONS, "Decoration", "water_time", plant => Seconds(plant.Data.WaterTime));
        Same<BuildingDataProvider>(GameEntityTypeZaz.BUILDINGS, "Building", "current_waste", bin => bin.Data.CurrentWaste);
        Same<EnclosureDataProvider>(GameEntityTypeZaz.ENCLOSURES, "Enclosure", "food_time", home => Seconds(home.Data.FoodTime));
        var logs = game.Service<IInstanceManager>().Own.ParkManager.ParkData!.EmployeeTeams.SelectMany(team => team.Employees)
            .Select(employee => string.Join(", ", employee.WorkLog.Select(work => $"{work.WorkType} {work.Amount} {work.XPCollected}")))
            .ToList();
        // Two empty logs would be equal as well, so each employee must have done some work before
        // the comparison means anything.
        Assert.All(logs, log => Assert.NotEqual("", log));
        // Compared in the order of teams and employees, without sorting. Case is ignored, so the
        // name of a work type may be spelled differently on the two sides.
        Assert.Equal(StoredLogs(), logs, StringComparer.OrdinalIgnoreCase);
    }

    /// <summary>Leaves at each step and comes back.</summary>
    private sealed class Restless : ISimulationListener
    {
        private readonly ParkSimulator simulator;

        public Restless(ParkSimulator simulator) => (this.simulator = simulator).RegisterSimulationListener(this);

        public int Moves { get; private set; }

        public void AdvanceSimulation(ParkState state) { }

        /// <summary>
        /// Changes the simulator's listeners from within its own call. If it then skipped or
        /// repeated this listener, Moves would no longer equal the number of ticks.
        /// </summary>
        public void UpdateSimulation()
        {
            simulator.DeregisterSimulationListener(this);
            simulator.RegisterSimulationListener(this);
            Moves++;
        }
    }

    /// <summary>
    /// No time counts as 0, just as Same reads a missing key in the stored JSON.
    /// </summary>
    private static long Seconds(EpochTime? time) => time?.ToLong() ?? 0;

    /// <summary>What the game shows of each thing is what the server has stored.</summary>
    private void Same<T>(GameEntityTypeZaz type, string kind, string key, Func<T, long> value) where T : ParkObjectDataProvider
    {
        // One line of id and value for each thing, sorted because game and server may list them in
        // different orders.
        var shown = game.Service<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(type).Select(entity => entity.GetModule<T>()!)
            .Select(thing => $"{thing.Id} {value(thing)}").Order();
        var stored = game.Stored($"Layer of {kind}", MainPark)!["objects"]!.AsArray()
            .Select(thing => $"{thing!["_id"]!["$oid"]} {thing[key] ?? 0}").Order();
        Assert.Equal(stored, shown);
    }

    /// <summary>
    /// Must write a log exactly as the absence test does, type, amount and experience joined by
    /// commas, or equal logs would differ as text.
    /// </summary>
    private List<string> StoredLogs() =>
    [
        .. game.Stored("ParkState", MainPark)!["employee_teams"]!.AsArray().SelectMany(team => team!["employees"]!.AsArray())
            .Select(employee => employee!["work_log"]!.AsArray())
            .Select(log => string.Join(", ", log.Select(work => $"{work!["work_type"]} {work["amount"]} {work["xp_collected"]}"))),
    ];

    /// <summary>
    /// Adds a team of one for each profession, with an empty work log. The contract runs to the
    /// last moment a DateTimeOffset can hold, so it can't end during the absence.
    /// </summary>
    private void Hire(params string[] professions)
    {
        var state = game.Stored("ParkState", MainPark)!;
        foreach (var profession in professions)
            state["employee_teams"]!.AsArray().Add(new JsonObject
            {
                ["_id"] = NewId(), ["employee_team_id"] = $"team_{profession}",
                ["contract_time"] = DateTimeOffset.MaxValue.ToUnixTimeSeconds(),
                ["employees"] = new JsonArray(new JsonObject
                {
                    ["_id"] = NewId(), ["employee_id"] = $"employee_{profession}", ["work_log"] = new JsonArray(),
                }),
            });
        game.Store("ParkState", MainPark, state);
    }

    /// <summary>
    /// Starts an empty layer if there is none. The object passed in gets its id here and becomes
    /// part of the layer, so each call needs a new one.
    /// </summary>
    private void Add(string kind, JsonObject thing)
    {
        var layer = game.Stored($"Layer of {kind}", MainPark) ?? new JsonObject { ["objects"] = new JsonArray() };
        thing["_id"] = new JsonObject { ["$oid"] = NewId() };
        layer["objects"]!.AsArray().Add(thing);
        game.Store($"Layer of {kind}", MainPark, layer);
    }

    /// <summary>
    /// Twelve of the sixteen bytes of a Guid give the 24 hex digits of an object id.
    /// </summary>
    private static string NewId() => Convert.ToHexStringLower(Guid.NewGuid().ToByteArray()[..12]);
}
