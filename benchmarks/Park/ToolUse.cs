/*
 * Measures the park's tools at the server and in the game, and returns a line of text for each.
 * Prepare rewrites the tables in the content folder, so it has to run before a server starts on
 * that folder; Measure needs the running game. A second client first sends batches of commands to
 * the game's server, then the input modes of the game are driven frame by frame. On both sides
 * moves come before removals, as a removal uses up flowers. Repeated tries are reduced to one
 * number by Middle.
 */
using System.Diagnostics;
using System.Text.Json.Nodes;
using Halvorn.Core.Cells;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Features.Bulldozer;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Terrain;
using Halvorn.Fennic.Input.Placing.Overlays;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Benchmarks.Park;

/// <summary>Tells what it takes both sides to lay tiles, to paint, and to move and remove many things at once.</summary>
internal static class ToolUse
{
    private const int Many = 500, FreeRow = 180, Rounds = 9;

    /// <summary>All land is the player's, and he lacks nothing.</summary>
    public static void Prepare(string content)
    {
        Change("extensions", rows => rows.Where(row => !row.Contains("\tpark_main\t"))
            .Append("extension_main_all\tpark_main\t1\t\t0\t20\t208\t188\t1\t\t\t\t\t\t"));
        Change("constants", rows => rows.Select(row => row.Replace("selection_limit\t50", $"selection_limit\t{Many}")));
        // The nine joint moves at the server alone state a price of 500 each, 4,500 fuel in all,
        // which 60 would not cover. Replace looks for this exact text: a row with another number
        // stays as it is, and nothing reports it.
        Change("start", rows => rows.Select(row => row.Replace("fuel\t60", "fuel\t100000")));

        void Change(string table, Func<string[], IEnumerable<string>> change)
        {
            var file = Path.Combine(content, "tables", $"{table}.tsv");
            // The whole file is in memory before it is opened for writing, so the lazy query may
            // overwrite its own source.
            File.WriteAllLines(file, change(File.ReadAllLines(file)));
        }
    }

    /// <summary>
    /// The server's half runs to its end on a pool thread while this one blocks. No frame is run
    /// meanwhile, so neither half disturbs the other.
    /// </summary>
    public static string Measure(RunningGame game) => $"{Task.Run(() => OnServer(game.Server.Endpoint)).Result}\n{InGame(game)}";

    private static string InGame(RunningGame game)
    {
        using var meter = new FrameMeter(game);
        var input = ServiceLocator.GetService<IInputManager>();
        // The base line for palette and tile. A painted block is compared with the palette
        // instead, which stays open while painting; frames that handle 500 things are reported
        // whole.
        var idle = meter.Run().Middle.Processor;

        var painting = new EditTerrainInputMode();
        input.StartInputMode(painting);
        // The first rounds are for the compiler.
        foreach (var land in (string[])["terrain_sand", "terrain_earth"]) Paint(land);
        var palette = meter.Run().Middle.Processor;
        var block = Paint("terrain_water");
        input.StopInputMode(InputModeStop.Cancel);

        var products = ServiceLocator.GetService<IProductManager>();
        var stack = products.GetWarehouse().AddProduct("product_ground_gravel", 1000, increaseXpCount: true);
        var control = new GroundConstructionControl(products.GetTemplate(stack.ProductId), buyItem: false, stack);
        // The server has no such stock, and must not hear of it.
        var batch = ServiceLocator.GetService<IBatchManager>().LazyBatch;
        input.StartInputMode(control.CreateConstructionInputMode(Cell.GetCell(0, FreeRow), drag: false));
        // The mode is started once but committed 45 times, so this relies on a commit leaving a
        // mode that lays the next tile. The batch is ended within the same frame, and its cost
        // counts too.
        var tile = Middle(Enumerable.Range(0, 45).Select(_ => meter.Frame(() =>
        {
            input.StopInputMode(InputModeStop.Commit);
            batch.DeInitialize();
        }).Processor));
        input.StopInputMode(InputModeStop.Cancel);

        // The first group is moved, and up to three are removed. Below 1,500 flowers the last
        // group is smaller or groups are missing; without any, flowers[0] throws.
        var flowers = ServiceLocator.GetService<IInstanceManager>().Own.EntityManager.GetEntities()
            .Where(static thing => thing.GetModule<DecorationDataProvider>()?.TemplateName.Contains("flower") == true).Chunk(Many).ToList();
        var (steps, commits) = (new List<double>(), new List<double>());
        for (var round = 0; round < Rounds; round++)
        {
            input.StartInputMode(new MoveMultipleInputMode([.. flowers[0]]));
            // An extra frame whose time is dropped, so that what the start of the mode leaves to
            // the next frame is not counted as part of the step.
            meter.Frame(null);
            // Even rounds step by 1, odd ones by -1, so the group swings between two places
            // instead of wandering off.
            steps.Add(meter.Frame(() => ServiceLocator.GetService<IMessageBus>().Publish(
                new MoveArrowClickedMessage(game, new(round % 2 == 0 ? 1 : -1, 0)))).Processor);
            commits.Add(meter.Frame(() => input.StopInputMode(InputModeStop.Commit)).Processor);
        }
        var removal = Middle(flowers.Take(3).Select(things => meter.Frame(new RemoveMultipleRequest(things).Execute).Processor));
        return $"game: the palette adds {palette - idle:F2} ms to a frame, a painted block {block - palette:F2} ms more, "
            + $"a tile {tile - idle:F2} ms; frames in which {Many} things "
            + $"go a step take {Middle(steps):F0} ms, are set down {Middle(commits):F0} ms, are removed {removal:F0} ms";

        double Paint(string land)
        {
            painting.SetActiveTerrain(land);
            return meter.Run(frame =>
            {
                // Every frame gets a cell of its own, two apart, with 100 to a row: frame 99
                // paints at 198, 180 and frame 100 at 0, 182.
                var cell = Cell.GetCell(frame % 100 * 2, FreeRow + frame / 100 * 2);
                input.InjectDown(cell, null);
                input.InjectCurrentCell(cell);
            }).Middle.Processor;
        }
    }

    private static async Task<string> OnServer(Uri server)
    {
        var client = await Client.LogIn(server, "another device");
        var park = (await client.Call("park", "getAllParksOfUser", "me"))["result"]!["parks"]![0]!;
        var daisies = park["decoration"]!.AsArray().Where(thing => (string)thing!["decoration_id"]! == "deco_flower_daisy")
            .Select(thing => (Id: (string)thing!["_id"]!["$oid"]!, X: (int)thing["cell_x"]!, Y: (int)thing["cell_y"]!)).ToList();
        var fuel = new { type = "balance", price = Many, currency = "fuel" };
        // Odd rounds put things one cell aside, even ones put them back, so each batch really
        // moves them. The 90 rounds end on an even one, and the joint moves can start with round 1
        // again.
        var single = Middle(Enumerable.Range(1, 10 * Rounds).Select(round => Time([.. Moves(50, round)])));
        var together = Middle(Enumerable.Range(1, Rounds).Select(round =>
            Time([new { command_name = "moveMultiple", deco_list = Moves(Many, round), price_payed = fuel }])));
        // Only the time of the last group counts. It holds fewer than 500 if there are fewer than
        // 1,000 daisies.
        var removal = daisies.Chunk(Many).Take(2).Select(things => Time([new
        {
            command_name = "removeMultiple", deco_list = things.ToDictionary(thing => thing.Id, _ => new string('a', 24)),
            ground_list = new { }, price_payed = fuel,
        }])).Last();
        return $"server: 50 single moves take {single:F0} ms, {Many} together {together:F0} ms, their removal {removal:F0} ms";

        IEnumerable<object> Moves(int count, int round) => daisies.Take(count).Select(thing => new
        {
            command_name = "updateDecoration", instance_id = thing.Id, cell_x = thing.X + round % 2, cell_y = thing.Y, rotation = 0,
        });

        double Time(object[] commands)
        {
            var start = Stopwatch.GetTimestamp();
            var answer = client.Call("commands", "executeBatch", commands, "batch_lazy").Result;
            var took = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            // The clock has been read before the answer is checked. A refusal throws, as a batch
            // that was turned down quickly would otherwise pass for a good time.
            return answer["result"]!["batch"]!.AsArray().Any(IsRefusal)
                ? throw new InvalidDataException($"The server refuses: {answer}") : took;
        }

        static bool IsRefusal(JsonNode? result) => !(bool)result!["success"]! || (int?)result["data"]?["result"] == 1;
    }

    /// <summary>
    /// Sorts and takes the element at half the count: 5, 1, 3 gives 3, and of four times it is the
    /// third. Lazy queries do their measuring here; at least one time is needed.
    /// </summary>
    private static double Middle(IEnumerable<double> times) => times.Order().ToList() is var sorted ? sorted[sorted.Count / 2] : 0;
}
