/*
 * Plays with the overview map: colours, markers, filters, zoom, and the ways from the map to a
 * place or to the other map. The tests check it from two sides, by the pixels of the map texture,
 * where one pixel is one cell, and by the markers lying above it. OpenMap comes first, for markers
 * and window are looked up afresh on each use. What is chosen on the map is then read from the
 * manager or from the buttons offered.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Stores;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Ui.OverviewMap;
using SkiaSharp;

namespace Halvorn.Tests.Play.OverviewMap;

public sealed class OverviewMapTests : PlayTest
{
    private const string Stand = "building_store_drink_small";

    private OverviewMapWindow? Window => game.Host.World.Find<OverviewMapWindow>();
    private IOverviewMapManager Map => game.Service<IOverviewMapManager>();

    [Fact]
    public void The_map_shows_where_help_is_needed_and_leads_there()
    {
        game.Start(player => player.Level(14).Features("overviewmap", "worldmap")
            .Place("building_information", 28, 28).Place("deco_bench_wood", 34, 34)
            .Place("animal_rabbit", 28, 42).Place("animal_rabbit", 30, 43).Place("object_trough_grass", 32, 44));
        OpenMap();
        game.Run(1);
        game.Picture("map");
        // The bench stands on this cell; the next one, a cell away, is bare ground.
        Assert.Equal(OverviewMapBorderColors.DecorationsColor, ColourAt(34, 34));
        Assert.Equal(OverviewMapBorderColors.ParkBaseColor, ColourAt(33, 33));

        // The rabbits live on this cell too, so the enclosure is picked by its module.
        var home = game.Service<IInstanceManager>().Own.EntityManager.GetEntitiesAt(Cell.GetCell(28, 42)).Single(static thing => thing.HasModule<EnclosureDataProvider>());
        game.Click(MarkerOf(home));
        Assert.Equal(OverviewMapBorderColors.SelectedEntityColor, ColourAt(home.Spatial.Cell.X, home.Spatial.Cell.Y));
        game.Picture("map-enclosure");
        game.Click("OpenLegend");
        game.Picture("map-legend");
        game.Click("OpenFilter");
        game.Click("Hide all");
        game.Picture("map-filter");
        // The marker still exists when filtered out; it is merely inactive.
        Assert.False(MarkerOf(home).Object.Active);
        game.Click("Show all");
        game.Click("OpenZoom");
        for (var i = 0; i < 6; i++) game.Click("ZoomIn");
        game.Picture("map-near");
        game.Click("CloseZoom");
        Assert.False(game.Shows("ZoomIn"));

        var cell = default(Cell);
        // Subscribed before the click, so that the message can't be missed.
        game.Service<IMessageBus>().Subscribe<FocusMessage>(message => cell = message.Cell);
        game.Click(MarkerOf(home));
        game.Click("GoToEnclosure");
        game.Until(() => cell is not null && Window is not { IsOpen: true }, "the player is led there");
        // Any cell of the enclosure will do as the goal, not just its corner.
        Assert.True(home.Spatial.Occupies(cell!));
    }

    [Fact]
    public void Two_fingers_zoom_and_a_tap_tells_what_lies_there()
    {
        (game.Language, game.Size) = ("DE", (1024, 600));
        game.Start(player => player.Level(14).Features("overviewmap", "worldmap").Place("building_transport", 28, 28)
            .Place("building_information", 48, 28));
        OpenMap();
        game.Run(1);
        var map = Window!.OverviewMap;
        // The fingers start 40 pixels either side of the middle and end at 220, so their distance
        // grows from 80 to 440. The check asks for just a tenth more scale, whatever limit the map
        // sets.
        var (scale, middle, near, far) = (map.Scale, new Vector2(500, 330), new Vector2(40, 0), new Vector2(220, 0));
        game.Player.Touch(0.5, (middle - near, middle - far), (middle + near, middle + far));
        Assert.True(map.Scale > scale * 1.1f, $"The side of a cell was {scale} and is {map.Scale}.");
        // The same way back, to bring more of the map into view again.
        game.Player.Touch(0.5, (middle - far, middle - near), (middle + far, middle + near));

        // Takes land that can be seen now, as a tap outside the visible part wouldn't reach it.
        // Two cells in from the corner keeps the tap off the edge.
        var land = Map.BuyableExtensions.First(piece => map.ScrollRect.Holds(PixelOf(piece.CellX + 2, piece.CellY + 2)));
        Tap(land.CellX + 2, land.CellY + 2);
        Assert.Equal(land, Map.SelectedExtension);
        game.Picture("map-land");
        Tap(41, 41);
        Assert.Equal(game.Thing(Stand), Map.SelectedEntity);
        game.Picture("map-store");
        Tap(48, 28);
        game.Picture("map-building");
        game.Click("SwitchMap");
        game.Until(() => game.Shows("Idas Karte"), "the other map is there");
        game.Run(1);
        game.Click("Dieser Park");
        game.Until(() => Window is { IsOpen: true }, "he is back");

        // The middle of a cell on the screen: at a scale of 10, cell (41, 41) lies at (415, 415)
        // within the map image, wherever that has been scrolled to.
        Vector2 PixelOf(int x, int y) => map.MapImage.ToPixels(new Vector2(x + 0.5f, y + 0.5f) * map.Scale);

        void Tap(int x, int y)
        {
            game.Player.Click(PixelOf(x, y));
            game.Run(0.5);
        }
    }

    [Fact]
    public void What_he_had_chosen_before_he_left_for_the_other_map_may_be_gone()
    {
        game.Start(player => player.Level(14).Features("overviewmap", "worldmap")
            .Place("building_information", 28, 28).Place("building_transport", 48, 28));
        OpenMap();
        game.Click(MarkerOf(game.Thing(Stand)));
        // Shows that the button was there to be lost; otherwise the last check would prove
        // nothing.
        Assert.True(game.CanClick("GoToShop"));
        game.Click("SwitchMap");
        game.Until(() => game.Shows("Ida's map"), "the other map is there");
        game.Player.Press(Key.Escape);
        // The stand goes to the warehouse while it is still the last thing chosen on the map.
        game.Click(game.Thing(Stand));
        game.Click("icon_back_to_inventory");
        OpenMap();
        game.Run(0.5);
        Assert.False(game.CanClick("GoToShop"));
    }

    [Fact]
    public void A_store_that_takes_no_more_is_marked_though_some_coins_would_fit_in()
    {
        game.Start(player => player.Level(14).Features("overviewmap", "worldmap").Place("building_information", 28, 28));
        var store = game.Thing(Stand).GetModule<StoreModule>()!;
        var before = store.Money;
        // One coin too many for the next payment. With a cap of 100 and an increase of 10 this
        // gives 91: 9 coins would fit, but 10 don't, so the store counts as full.
        store.Money = store.MoneyCap - store.MoneyIncrease + 1;
        OpenMap();
        game.Run(1);
        Assert.Equal(OverviewMapBorderColors.ShopInnerBorderFilled, MarkerOf(store.Owner).Object.Find<OverviewMapMarker>()!.Icon.Rim);
        game.Click(MarkerOf(store.Owner));
        game.Picture("map-store-full");
        store.Money = before;
    }

    /// <summary>
    /// Finds hidden markers too, which the filter test needs, and throws unless the thing has
    /// exactly one.
    /// </summary>
    private Element MarkerOf(GameEntity thing) => game.Host.World.FindAll<OverviewMapMarker>(hidden: true)
        .Single(marker => marker.Entity == thing).Object.Find<Element>()!;

    /// <summary>
    /// Reads the texture anew, so a colour changed by a click is seen. Cell coordinates serve
    /// directly as pixel coordinates.
    /// </summary>
    private SKColor ColourAt(int x, int y)
    {
        using var pixels = SKBitmap.FromImage(Map.MapTexture);
        return pixels.GetPixel(x, y);
    }

    private void OpenMap()
    {
        game.Click("MapButton");
        // The window may not exist yet, and the pattern takes null for not open.
        game.Until(() => Window is { IsOpen: true }, "the map is open");
    }
}
