using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Features.Avatars;

/// <summary>Shows the wardrobe for its picture.</summary>
internal sealed class AvatarScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps => [new(typeof(AvatarWindow))];
}
