/*
 * Travels between the parks by the world map and checks what the map says about those that are
 * still closed. Tests set level, features and buildings for the player, open the map with OpenMap
 * and click a park by its shown name. The button that follows depends on the player's state: buy,
 * fly, level too low, a task or a house to place. The longest test visits the whole Journey and
 * builds something at each stop.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Shop.Browsing;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.WorldMap;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Warehouse;

namespace Halvorn.Tests.Play.WorldMap;

public sealed class WorldMapTests : PlayTest
{
    private const string Daisies = "Daisy patch", Ball = "Comfort ball";

    /// <summary>Each with something to build there and a free cell for it.</summary>
    private static readonly (string Id, string Name, string Thing, int X, int Y)[] Journey =
    [
        ("park_zaz_second", "Jungle Valley", Daisies, 34, 28), ("park_zaz_savanna", "Golden Savanna", Daisies, 41, 30),
        ("park_zaz_rehab", "Animal Hospital", Ball, 36, 30), ("park_terra", "Terrarium", Daisies, 30, 28),
        ("park_zaz_ocean", "Coral Bay", Daisies, 41, 30), ("park_zaz_ice", "Glacier Coast", Daisies, 34, 26),
        ("park_aqua", "Aquarium", Daisies, 41, 26), ("park_nocta", "Night House", Daisies, 29, 28),
        ("park_main", "The Old Zoo", Daisies, 42, 30),
    ];

    [Fact]
    public void All_nine_parks_are_bought_or_built_entered_and_built_in_and_keep_what_the_player_leaves_there()
    {
        // Each indoor park is entered through a house of its own, so the three houses stand from
        // the start. The others are bought on the way.
        game.Start(player => player.Level(40).Coins(1_000_000).Features("worldmap", "parkterra", "parkaqua", "parknocta")
            .Stock("deco_flower_daisy", 20).Stock("object_toy_rehab")
            .Place("building_transport", 28, 28).Place("building_terrarium", 60, 20).Place("building_aquarium", 60, 34)
            .Place("building_noctarium", 60, 48)
            .With<OwnParks>(parks =>
            {
                // Every stop is made available, but just the three indoor parks are unlocked,
                // which leaves the rest to be paid for.
                parks.Available.UnionWith(Journey.Select(static stop => stop.Id));
                parks.Unlocked.UnionWith(["park_terra", "park_aqua", "park_nocta"]);
            }));
        foreach (var (id, name, thing, x, y) in Journey)
        {
            OpenMap();
            game.Click(name);
            if (id == "park_zaz_second") game.Picture("world-map");
            // Parks the player already has don't offer "Buy", and for them the flight comes
            // straight away.
            if (game.Shows("Buy")) game.Click("Buy");
            game.Click("Fly there");
            game.Arrive();
            Assert.Equal(id, $"{game.Service<IInstanceManager>().Own.ParkManager.ParkTemplate.Id}");
            game.OpenWarehouse();
            game.Drag(thing, x, y);
            game.Click("ConfirmButton");
            game.Picture($"travel-{id}");
            // Sent before the next flight, so the server has what was placed in this park.
            game.SendBatch();
        }
        game.Restart();
        // Asked of the server after the restart, for all parks, although the game shows only one
        // of them.
        foreach (var (id, _, thing, x, y) in Journey) Assert.True(Stands(id, x, y), $"What was placed in {id} has gone.");
        // Five parks were bought for 149,300 together, which leaves 850,700. The indoor parks cost
        // nothing here.
        Assert.Equal(1_000_000 - 6300 - 13500 - 21500 - 45500 - 62500, game.Coins);

        // Daisies are kept among the decorations and the ball among the enclosure objects, so both
        // lists are searched. The place may be off by less than 3 cells either way, since a
        // thing's stored cell needn't be the one it was dropped on.
        bool Stands(string park, int x, int y) => game.OnServer(player => player.ParkOf(park)!.Decorations.Cast<ParkObject>()
            .Concat(player.ParkOf(park)!.EnclosureObjects).Any(found => Math.Abs(found.CellX - x) < 3 && Math.Abs(found.CellY - y) < 3));
    }

    [Fact]
    public void A_park_that_is_closed_says_what_opens_it()
    {
        // Level 23 is too low for the Glacier Coast. The terrarium park is unlocked but has no
        // house yet, so three parks give three different answers.
        game.Start(player => player.Level(23).Features("worldmap", "parkterra").Place("building_transport", 28, 28)
            .With<OwnParks>(parks => parks.Unlocked.Add("park_terra")));
        OpenMap();
        game.Click("Glacier Coast");
        game.Click("Level too low");
        game.Picture("world-map-level");
        // The level button has nothing to explain, so no popup opens.
        Assert.Null(TestGame.FrontPopup);
        game.Click("Jungle Valley");
        game.Click("How do I get there?");
        game.Until(() => TestGame.FrontPopup is { IsOpen: true }, "the task is named");
        game.Picture("world-map-task");
        // Closes the popup with the task and leaves the map open for the next park.
        game.Player.Press(Key.Escape);
        game.Run(1);
        game.Click("Terrarium");
        game.Click("Place: Terrarium house");
        game.Until(() => game.Host.World.Find<ShopWindow>() is { IsOpen: true }, "the shop offers the house");
    }

    /// <summary>As a sale of that park opens it.</summary>
    [Fact]
    public void A_map_that_opens_for_one_park_shows_it()
    {
        game.Start(player => player.Level(26).Features("worldmap").Place("building_transport", 28, 28));
        // The window action carries the park the map should show. No park is clicked here, so the
        // button must come from that action.
        game.Service<IMessageBus>().Publish(new Navigate(this, typeof(WorldMapWindow), windowAction: new WorldMapWindowAction(ParkType.Ocean)));
        game.Until(() => game.Shows("How do I get there?"), "he sees how to come to it");
    }

    [Fact]
    public void From_a_park_that_has_no_room_for_a_house_the_map_leads_to_one_that_has()
    {
        // The player begins in the animal hospital, where the house can't be built. The map
        // therefore first offers to take him to a park that has room.
        game.Start(player => player.Level(23).Features("worldmap", "parkterra").Park("park_terra").In("park_zaz_rehab"));
        game.Go("park_zaz_rehab");
        OpenMap();
        game.Click("Terrarium");
        game.Click("Place: Terrarium house");
        game.Answer("Go there");
        // The wish to build survives the flight: the shop opens by itself on arrival.
        game.Arrive();
        game.Until(() => game.Host.World.Find<ShopWindow>() is { IsOpen: true }, "the shop there offers the house");
        Assert.True(game.Shows("Terrarium house"));
    }

    [Fact]
    public void A_house_that_is_still_in_the_players_hand_leads_nowhere()
    {
        game.Start(player => player.Level(23).Features("worldmap", "parkterra").Park("park_terra").Stock("building_terrarium")
            .Place("building_transport", 56, 60));
        // The house is in his hand but not confirmed, so it doesn't count as standing. The map
        // still asks him to place it.
        game.TakeOut("building_terrarium", 32, 32);
        OpenMap();
        game.Click("Terrarium");
        Assert.True(game.CanClick("Place: Terrarium house"));
        // Escape closes the map. The house is still in hand, and cancelling puts an end to that.
        game.Player.Press(Key.Escape);
        game.Run(1);
        game.Click("CancelButton");
    }

    [Fact]
    public void Whoever_is_in_the_terrarium_before_the_story_has_brought_the_balloon_finds_the_way_home()
    {
        // The "worldmap" feature is left out, yet from the terrarium the map must open, or the
        // player couldn't leave.
        game.Start(player => player.Level(23).Features("parkterra").Place("building_terrarium", 28, 24).Park("park_terra"));
        game.Go("park_terra");
        OpenMap();
        game.Click("The Old Zoo");
        game.Click("Fly there");
        game.Arrive();
        // At home the button is gone again, since the feature is still closed there.
        Assert.False(game.CanClick("MapButton"));
    }

    [Fact]
    public void Each_time_it_opens_the_map_leads_to_that_of_this_park()
    {
        game.Start(player => player.Level(23).Features("worldmap", "overviewmap")
            .Place("building_transport", 28, 28).Place("building_information", 60, 20));
        // Done twice, because the second opening must again offer the way to the map of this park
        // and not remember the switch.
        for (var time = 0; time < 2; time++)
        {
            game.Click("MapButton");
            game.Click("SwitchMap");
            game.Until(() => game.CanClick("This park"), "the way back is there");
            game.Player.Press(Key.Escape);
            game.Run(1);
        }
    }

    /// <summary>
    /// Works from any park where the map button can be clicked, and returns once the window is
    /// really open, so that callers can click in it at once.
    /// </summary>
    private void OpenMap()
    {
        game.Click("MapButton");
        game.Until(() => game.Host.World.Find<WorldMapWindow>() is { IsOpen: true }, "the world map is open");
    }
}
