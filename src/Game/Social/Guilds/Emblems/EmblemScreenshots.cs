using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Social.Guilds.Rankings;
using Halvorn.Fennic.Social.Guilds.Shop;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <summary>Shows the emblem editor, the shop and the ranking of guilds for their pictures.</summary>
internal sealed class EmblemScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(GuildEmblemWindow), static () => ServiceLocator.GetService<IGuildManager>().GetEmblemManager().ShowWindow()),
        new(typeof(GuildShopWindow)),
        Popup<GuildGlobalRankingNotification>(static () => new StandardNotificationData(false)),
    ];
}
