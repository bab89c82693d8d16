/*
 * Checks that the park the player sees agrees with the one the server stores, through starts,
 * journeys, visits, building and damaged data. Shown describes the entities of Parks.Current and
 * Stored the server's layers, both as sorted lines of id, cell and rotation, so the lists can be
 * compared directly. Parks.Current changes with each journey, while Parks.Own remains the player's
 * park during a visit. Tests that compare an edit with the server let the game run for 20 seconds
 * first.
 */
using System.Text.Json.Nodes;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Tests.Play.Parks;

public sealed class ParkTests : PlayTest
{
    private const string MainPark = "park_main", Decorations = "Layer of Decoration";

    /// <summary>
    /// Names of the stored layers. Stored reads only these, so objects of a kind that isn't listed
    /// would show up as a difference.
    /// </summary>
    private static readonly string[] Kinds =
        ["Building", "Decoration", "Animal", "EnclosureObject", "EnclosureDeco", "Enclosure", "Ground", "DebrisPile"];

    private IInstanceManager Parks => game.Service<IInstanceManager>();
    private int Daisies => game.Service<IProductManager>().GetWarehouse().GetProductCount("product_deco_flower_daisy");
    private IMessageBus Bus => game.Service<IMessageBus>();

    [Fact]
    public void What_stands_in_the_park_is_counted_by_its_kind()
    {
        game.Start(player => player.Place("animal_otter", 29, 42).Place("animal_otter", 30, 43).Place("object_toy_grass", 31, 43));
        var parks = (AllParksManager)game.Service<IAllParksManager>();
        // Both otters have to fall under a single entry with the count 2, not under two entries.
        Assert.Equal(2, Assert.Single(parks.GetAnimals()["animal_otter"]).Value);
        Assert.Contains(parks.GetEnclosureObjectProgress().Values, static kind => kind.Count == 1 && kind.ContainsKey("object_toy_grass"));
        // The player has been given no second park, so the totals over all parks must equal what
        // stands in his own.
        Assert.Equal(
            (Standing(GameEntityTypeZaz.BUILDINGS), Standing(GameEntityTypeZaz.DECORATIONS), Standing(GameEntityTypeZaz.ENCLOSURE_DECO)),
            (parks.GetBuildings().Values.Sum(), Sum(parks.GetDecoProgress().Values), Sum(parks.GetEnclosureDecoProgress().Values)));

        int Standing(GameEntityType type) => Parks.Own.EntityManager.GetEntitiesOfType(type).Count();
        static int Sum(IEnumerable<Dictionary<string, int>> kinds) => kinds.Sum(static kind => kind.Values.Sum());
    }

    [Fact]
    public void The_park_is_there_as_it_is_stored()
    {
        game.Start();
        var stored = Stored(MainPark);
        Assert.NotEmpty(stored);
        Assert.Equal(stored, Shown());
        game.Picture("park");
        game.Restart();
        Assert.Equal(stored, Shown());
    }

    [Fact]
    public void Parks_are_as_they_were_left_when_the_player_comes_back()
    {
        game.Start(player => player.Park("park_zaz_second"));
        var main = Shown();

        game.Go("park_zaz_second");
        Assert.Equal(Stored("park_zaz_second"), Shown());
        // Makes sure that the journey led to another park; otherwise the comparisons with main
        // would pass without any travel.
        Assert.NotEqual(main, Shown());
        game.Go(MainPark);
        Assert.Equal(main, Shown());

        game.Go("park_zaz_second");
        // He leaves from the second park, yet the next start begins in the main one.
        game.Restart();
        Assert.Equal(main, Shown());

        Visit(game.Neighbours[0]);
        game.Go("");
        // The plate must show the name of his own park again and not keep the neighbour's.
        Assert.Equal(Parks.Current.ParkManager.ParkTemplate.LocalizedName, game.Host.World.Find<PlayerPlate>()!.Park);
    }

    [Fact]
    public void A_visitor_changes_nothing_and_finds_his_own_park_again()
    {
        game.Start();
        // Keeps the instance itself, so that Assert.Same can tell a park that was kept from one
        // that was loaded anew.
        var (own, mine, theirs) = (Parks.Own, Standing(), game.Neighbours[0]);
        Visit(theirs);
        Assert.False(Parks.IsOwn);
        Assert.Same(own, Parks.Own);
        var seen = Standing();
        Assert.NotEqual(mine, seen);
        var animals = Parks.Current.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.ANIMALS).ToList();
        Assert.NotEmpty(animals);
        game.Until(() => animals.All(IsSeen), "the animals are seen", 1000);
        game.Picture("park-neighbour");

        var thing = Parks.Current.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.DECORATIONS).First()
            .GetModule<ParkObjectDataProvider>()!;
        // Tries a removal and an update in the neighbour's park. Standing reads the entities
        // afresh afterwards, so the decoration must still be among them.
        thing.CommitEntityRemoval(duplicateRemoval: false);
        thing.CommitUpdate();
        game.Run(16);
        Assert.Equal(seen, Standing());

        // From one neighbour to the next, and then home.
        Visit(game.Neighbours[1]);
        Assert.NotEqual(seen, Standing());
        game.Go("");
        Assert.Same(own, Parks.Current);
        Assert.Null(Parks.Friend);
        Assert.Equal(mine, Standing());
        Visit(theirs);
        Assert.Equal(seen, Standing());

        // Animals and guests walk about.
        List<string> Standing()
        {
            // A walker's line is cut down to its id, because its cell changes by itself. All other
            // things keep cell and rotation.
            var walking = Parks.Current.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.ANIMALS)
                .Concat(Parks.Current.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.NPC))
                .Select(static walker => $"{walker.GetModule<ParkObjectDataProvider>()!.Id}").ToList();
            return [.. Shown().Select(place => walking.Find(place.StartsWith) ?? place)];
        }
    }

    [Fact]
    public void Who_travels_already_is_not_sent_elsewhere()
    {
        game.Start();
        var arrived = 0;
        Bus.Publish(new SwitchToOtherUserParkMessage(this, game.Neighbours[0], InstanceType.Friend, () => arrived++));
        // Adds 10 instead of 1, so the sum tells which journeys were made: 1 for the first alone,
        // 10 for the second, 11 for both.
        Bus.Publish(new SwitchToOtherUserParkMessage(this, game.Neighbours[1], InstanceType.Friend, () => arrived += 10));
        game.Until(() => !Parks.Switching, "the player has arrived");
        Assert.Equal(1, arrived);

        // An unknown park must not begin a journey, or the player would be left switching.
        Bus.Publish(new SwitchToOwnParkMessage(this, parkTemplateId: "park_nowhere"));
        Assert.False(Parks.Switching);
    }

    [Fact]
    public void What_is_placed_moved_and_stored_is_so_at_the_next_start()
    {
        game.Start(player => player.Stock("deco_flower_daisy", 4));
        Assert.Equal(4, Daisies);
        // Three daisies side by side, each taken from the warehouse: 4 - 3 = 1 is left.
        var placed = Enumerable.Range(0, 3).Select(i => Place("deco_flower_daisy", 30 + i, 30)).ToList();
        Assert.Equal(1, Daisies);

        placed[0].Spatial.MoveTo(Cell.GetCell(35, 32));
        placed[0].Spatial.Rotation = 90;
        // One commit covers the new cell and the new rotation together.
        placed[0].GetModule<DecorationDataProvider>()!.CommitUpdate();
        game.Run(20);
        Assert.Equal(Stored(MainPark), Shown());

        // The two that weren't moved go back to the warehouse, which makes 1 + 2 = 3 at the end.
        foreach (var gone in placed[1..]) gone.GetModule<DecorationDataProvider>()!.CommitEntityRemoval(duplicateRemoval: false);
        game.Run(20);
        // Taken before the restart, so the list afterwards is measured against what the player
        // last saw.
        var shown = Shown();
        game.Restart();
        Assert.Equal(shown, Shown());
        Assert.Contains(shown, thing => thing.EndsWith("[35:32] 90", StringComparison.Ordinal));
        Assert.Equal(3, Daisies);
    }

    [Fact]
    public void What_is_damaged_is_missing_and_nothing_else()
    {
        // The damaged entries stay stored though the game doesn't show them, so the two sides are
        // expected to differ here.
        game.NeedNotAgree("what the game can't read stays on the server", about: "park ");
        game.Start();
        var shown = Shown();
        var layer = game.Stored(Decorations, MainPark)!;
        var things = layer["objects"]!.AsArray();
        // Three copies of a sound decoration, each with one thing wrong: an unknown template, a
        // cell below zero and one far outside.
        things.Add(Damaged(things[0]!, "decoration_id", "deco_from_the_future"));
        things.Add(Damaged(things[0]!, "cell_x", -7));
        things.Add(Damaged(things[0]!, "cell_y", 100_000));
        game.Store(Decorations, MainPark, layer);
        var grounds = game.Stored("Layer of Ground", MainPark)!;
        grounds["objects"]!.AsArray().Add(Damaged(grounds["objects"]![0]!, "ground_id", "ground_earth"));
        game.Store("Layer of Ground", MainPark, grounds);
        var enclosures = game.Stored("Layer of Enclosure", MainPark)!;
        // Only the enclosure's cells are overwritten. The enclosure itself must still be shown at
        // its place.
        enclosures["objects"]![0]!["cells"] = Convert.ToBase64String([1, .. Enumerable.Repeat((byte)0xFF, 24)]);
        game.Store("Layer of Enclosure", MainPark, enclosures);
        var state = game.Stored("ParkState", MainPark)!;
        state["terrain"]!["terrain_water"] = "no terrain!";
        game.Store("ParkState", MainPark, state);

        game.Restart();
        // Equality alone would do, but this check comes first and names only the surplus things if
        // it fails.
        Assert.Equal([], Shown().Except(shown));
        Assert.Equal(shown, Shown());
        // The unreadable terrain is left out on its own, and the rest of the park state still
        // loads.
        Assert.DoesNotContain("terrain_water", Parks.Own.ParkManager.ParkData!.Terrain!.Keys);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Something_stored_twice_is_there_once_after_the_next_start(bool tile)
    {
        game.Start();
        var shown = Shown();
        // The callback changes the stored player on the way to the next run, true doubling a
        // ground tile and false a decoration. The copy has the same id as the first.
        game.Restart(player => player.With(him =>
        {
            if (tile) him.Park.Grounds.Add(him.Park.Grounds[0]);
            else him.Park.Decorations.Add(him.Park.Decorations[0]);
        }));
        game.Run(20);
        Assert.Equal(shown, Shown());
        // The server's copy has to be rid of the double as well, not just the view.
        Assert.Equal(shown, Stored(MainPark));
    }

    [Fact]
    public void Stores_from_one_stack_have_a_till_each()
    {
        const string stand = "building_store_drink_small";
        game.Start(player => player.Level(5).Place(stand, 28, 28).Place(stand, 32, 28));
        // Sends both stands from the park to the warehouse, so that they are built again from one
        // stack.
        foreach (var x in (int[])[28, 32]) game.Thing(stand, x, 28).GetModule<BuildingDataProvider>()!.CommitEntityRemoval(false);
        var plan = game.Service<IConstructionManager>().GetPlanForObject(stand)!;
        // Both stores come from the same plan. If they shared one StoreInfo, money put into the
        // first till would appear in the second.
        var tills = new[] { 28, 32 }.Select(x =>
        {
            var store = game.Service<IFactoryManager>().CreateNewEntityFromPlan(plan)!.GetModule<BuildingDataProvider>()!;
            store.Owner.Spatial.MoveTo(Cell.GetCell(x, 28));
            new CreateBuildingCommand(plan.ProductTemplate, store).Execute();
            return store.Data.StoreInfo!;
        }).ToList();
        tills[0].Money = 50;
        Assert.Equal(0, tills[1].Money);
        // The server has heard of no such takings.
        tills[0].Money = 0;
    }

    [Fact]
    public void What_the_player_was_doing_ends_with_the_run()
    {
        game.Start();
        var input = game.Service<IInputManager>();
        // Leaves the default mode, so the last check can only pass if the restart has ended this
        // one.
        input.StartInputMode(new Dawdling());
        var logins = 0;
        // Subscribed after Start, so the first login isn't counted and 1 means the login after the
        // forced restart.
        Bus.Subscribe<UserDataReceivedMessage>(_ => logins++);
        Bus.Publish(new TerminateGameMessage(this, TerminateError.ForceRestart, false));
        game.Until(() => logins == 1, "the player is logged in again");
        Assert.True(input.IsDefaultInputMode());
    }

    /// <summary>
    /// Clones the node, since a JsonNode can have only one parent, and gives it a new id so that it
    /// doesn't count as a double of the first. Then the one key is spoiled.
    /// </summary>
    private static JsonNode Damaged(JsonNode thing, string key, JsonNode value)
    {
        var damaged = thing.DeepClone();
        damaged["_id"]!["$oid"] = Convert.ToHexStringLower(Guid.NewGuid().ToByteArray()[..12]);
        damaged[key] = value;
        return damaged;
    }

    /// <summary>
    /// Builds a decoration out of the warehouse as the player would. The entity is moved to its
    /// cell before the command runs, so it is already in place when it is executed. Only for
    /// templates with a DecorationDataProvider.
    /// </summary>
    private GameEntity Place(string template, int x, int y)
    {
        var plan = game.Service<IConstructionManager>().GetPlanForObject(template)!;
        var entity = game.Service<IFactoryManager>().CreateNewEntityFromPlan(plan)!;
        entity.Spatial.MoveTo(Cell.GetCell(x, y));
        new CreateEntityFromInventoryCommand(plan.ProductTemplate, entity.GetModule<DecorationDataProvider>()!).Execute();
        return entity;
    }

    /// <summary>
    /// Somebody is seen once a model below his scene object has a mesh. Without a scene object the
    /// result is false, so it can be asked again and again while things load.
    /// </summary>
    private bool IsSeen(GameEntity somebody) => game.Host.World.FindAll<AgentRenderComponent>().Single()
        .GetSceneObjectByEntity(somebody)?.FindAllBelow<ModelRenderer>().Any(static model => model.Mesh is not null) == true;

    /// <summary>
    /// The wait relies on Switching being true when Publish returns; otherwise it would end before
    /// the journey began.
    /// </summary>
    private void Visit(string user)
    {
        Bus.Publish(new SwitchToOtherUserParkMessage(this, user, InstanceType.Friend));
        game.Until(() => !Parks.Switching, "the player has arrived");
    }

    /// <summary>
    /// Entities without a ParkObjectDataProvider have no id to compare and are left out.
    /// </summary>
    private List<string> Shown() =>
    [
        .. Parks.Current.EntityManager.GetEntities().Select(entity => (entity.Spatial, Data: entity.GetModule<ParkObjectDataProvider>()))
            .Where(thing => thing.Data is not null)
            .Select(thing => $"{thing.Data!.Id} {thing.Spatial.Cell} {thing.Spatial.Rotation}").Order(),
    ];

    /// <summary>
    /// A park without a layer of some kind adds nothing for it. The text must keep the form that
    /// Shown uses, such as "[35:32] 90" after the id.
    /// </summary>
    private List<string> Stored(string park) =>
    [
        .. Kinds.SelectMany(kind => game.Stored($"Layer of {kind}", park)?["objects"]?.AsArray() ?? [])
            .Select(thing => $"{thing!["_id"]!["$oid"]} [{thing["cell_x"]}:{thing["cell_y"]}] {thing["rotation"]}").Order(),
    ];
}
