/*
 * Gives the screenshot catalogue one step for each of the two map windows, the world map first.
 */
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Ui.OverviewMap;

namespace Halvorn.Fennic.Park.WorldMap;

/// <summary>Shows both maps for their pictures.</summary>
internal sealed class MapScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
        [new(typeof(WorldMapWindow)), new(typeof(OverviewMapWindow))];
}
