using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Features.Avatars;

/// <summary>The wardrobe has no picture: its figure belongs to the player.</summary>
internal sealed class AvatarScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps => [new(typeof(AvatarWindow)) { Ignored = true }];
}
