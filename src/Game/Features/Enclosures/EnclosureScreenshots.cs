/*
 * Pairs two window types with steps that open them through the enclosure's own methods, as its
 * menu does; FirstEnclosure is read only when a step runs.
 */
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Features.Enclosures.Grounds;
using Halvorn.Fennic.Features.Enclosures.Info;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>The windows of the first enclosure in the park.</summary>
internal sealed class EnclosureScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(EnclosureWindow), static () => FirstEnclosure.ShowInfoScreen()),
        new(typeof(EnclosureGroundSelectionWindow), static () => FirstEnclosure.ShowGroundSelection()),
    ];
}
