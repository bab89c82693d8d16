using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Social.Guilds.Founding;

/// <summary>Shows the window in which guilds are founded for its picture.</summary>
internal sealed class FoundingScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps => [new(typeof(GuildCreationWindow))];
}
