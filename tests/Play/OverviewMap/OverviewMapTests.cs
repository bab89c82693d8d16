using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Ui.OverviewMap;
using SkiaSharp;

namespace Halvorn.Tests.Play.OverviewMap;

public sealed class OverviewMapTests : PlayTest
{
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
        Assert.Equal(OverviewMapBorderColors.DecorationsColor, ColourAt(34, 34));
        Assert.Equal(OverviewMapBorderColors.ParkBaseColor, ColourAt(33, 33));

        var home = game.Service<IInstanceManager>().Own.EntityManager.GetEntitiesAt(Cell.GetCell(28, 42)).Single(static thing => thing.HasModule<EnclosureDataProvider>());
        game.Click(MarkerOf(home));
        Assert.Equal(OverviewMapBorderColors.SelectedEntityColor, ColourAt(home.Spatial.Cell.X, home.Spatial.Cell.Y));
        game.Picture("map-enclosure");
        game.Click("OpenLegend");
        game.Picture("map-legend");
        game.Click("OpenFilter");
        game.Click("Hide all");
        game.Picture("map-filter");
        Assert.False(MarkerOf(home).Object.Active);
        game.Click("Show all");
        game.Click("OpenZoom");
        for (var i = 0; i < 6; i++) game.Click("ZoomIn");
        game.Picture("map-near");

        var cell = default(Cell);
        game.Service<IMessageBus>().Subscribe<FocusMessage>(message => cell = message.Cell);
        game.Click(MarkerOf(home));
        game.Click("GoToEnclosure");
        game.Until(() => cell is not null && Window is not { IsOpen: true }, "the player is led there");
        Assert.True(home.Spatial.Occupies(cell!));
    }

    private Element MarkerOf(GameEntity thing) => game.Host.World.FindAll<OverviewMapMarker>(hidden: true)
        .Single(marker => marker.Entity == thing).Object.Find<Element>()!;

    private SKColor ColourAt(int x, int y)
    {
        using var pixels = SKBitmap.FromImage(Map.MapTexture);
        return pixels.GetPixel(x, y);
    }

    private void OpenMap()
    {
        game.Click("MapButton");
        game.Until(() => Window is { IsOpen: true }, "the map is open");
    }
}
