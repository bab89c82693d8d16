using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Social.Guilds.Board;
using Halvorn.Fennic.Social.Guilds.History;
using Halvorn.Fennic.Social.Guilds.Search;

namespace Halvorn.Fennic.Social.Guilds.Overview;

/// <summary>Shows a guild's home, board and history and the search for guilds for their pictures.</summary>
internal sealed class GuildScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(GuildOverviewWindow)),
        new(typeof(GuildNotificationWindow)),
        new(typeof(GuildHistoryWindow)),
        new(typeof(GuildSearchWindow)),
        Popup<GuildInfoNotification>(
            static () => new GuildInfoNotificationData { GuildId = $"{ServiceLocator.GetService<IGuildManager>().Guild?.Id}" }),
    ];
}
