using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Input.FrontView;

/// <summary>Shows what lies over the front view for its picture.</summary>
internal sealed class FrontViewScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps => [new(typeof(FrontViewFrameWindow))];
}
