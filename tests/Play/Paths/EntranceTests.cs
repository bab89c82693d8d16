/*
 * Plays the game in its parks to see that paths join what stands there to the entrance. The first
 * test walks through eight parks and gathers what is cut off, so that one failure lists it in
 * full. The second follows one stand: connected, cut off, restarted and connected again.
 * Connections are worked out while the game runs, so the tests let some seconds pass between a
 * change and the question about it.
 */
using Halvorn.Core.Cells;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Visitors;

namespace Halvorn.Tests.Play.Paths;

public sealed class EntranceTests : PlayTest
{
    private const string Stand = "building_store_drink_small";

    [Fact]
    public void In_every_park_a_way_leads_from_the_road_to_the_ticket_office_and_on_to_all_that_stands_there()
    {
        string[] others =
            ["park_zaz_second", "park_zaz_savanna", "park_zaz_ocean", "park_zaz_ice", "park_terra", "park_aqua", "park_nocta"];
        game.Start(player => Array.ForEach(others, park => player.Park(park)));
        // The iterator looks at the park that is open while it is enumerated. ToList empties it
        // now, before Go opens the next one; AddRange does the same below.
        var cutOff = CutOff("park_main").ToList();
        foreach (var park in others)
        {
            game.Go(park);
            cutOff.AddRange(CutOff(park));
        }
        Assert.Equal("", string.Join('\n', cutOff));

        IEnumerable<string> CutOff(string park)
        {
            game.Run(4);
            if (!game.Paths.IsConnected(Cell.GetCell(1, 2))) yield return $"{park}: the road";
            // A thing with neither module gives null for both patterns and passes, since it needs
            // no path.
            foreach (var thing in game.Service<IInstanceManager>().Own.EntityManager.GetEntities())
                if (thing.GetModule<IPathConnectionModule>() is { IsConnected: false } ||
                    thing.GetModule<NavRectEntityModule>() is { Rect.ConnectedWithEntrance: false })
                    yield return $"{park}: {thing.Renderer.SpriteName} at {thing.Spatial.Cell}";
        }
    }

    [Fact]
    public void A_store_turns_to_the_path_and_says_by_a_pin_when_that_is_cut()
    {
        game.Start(player => player.Level(12).Watered().Stock(Stand).Stock("ground_gravel"));
        var stand = game.Build(Stand, 32, 30);
        game.Run(4);
        Assert.Equal((270f, true), (stand.Spatial.Rotation, stand.GetModule<IPathConnectionModule>()!.IsConnected));

        Assert.Single(GroundDataProvider.At(Cell.GetCell(36, 20))).CommitEntityRemoval(false);
        // A tenth of a second is enough for the pin, well before the four seconds that connections
        // are given elsewhere.
        game.Run(0.1);
        Assert.Equal("pathnetwork_not_connected_pin", TestGame.PinOf(stand)?.Config.PinType);
        game.Run(4);
        game.Picture("store-cut-off");
        game.Restart();
        // Asked before the new game has run, so the false was stored before the restart and not
        // worked out again after it.
        Assert.False(game.OnServer(player => player.Park.Buildings[^1].ConnectedToEntrance));
        game.Run(4);
        // The stand is looked up anew after the restart, and the asserts below use this one.
        game.ClickPin(stand = game.Thing(Stand, 32, 30));
        game.Until(() => game.Shows("Paths"), "the tip is there");
        game.Player.Press(Engine.Input.Key.Escape);
        game.Run(1);

        game.Build("ground_gravel", 37, 21);
        game.Click("CancelButton");
        Assert.NotEqual("pathnetwork_not_connected_pin", TestGame.PinOf(stand)?.Config.PinType);
        game.Run(4);
        Assert.True(stand.GetModule<IPathConnectionModule>()!.IsConnected);
    }
}
