/*
 * Tells a guild member when NotificationsOutdatedAfterLogin is set, and opens the guild's overview
 * at a click; without a UserMember there is no news.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Social.Guilds;

namespace Halvorn.Fennic.Guidance.News.Widget;

/// <summary>There is something new on the guild's board.</summary>
public sealed class GuildNewsWidget : NewsWidget
{
    private IGuildManager? Guilds => Services.GetService<IGuildManager>();

    [Operation]
    public void OnClick() => Guilds!.ShowOverviewWindow();

    protected override bool HasNews() =>
        Guilds is { UserMember: not null } guilds && guilds.GetNotificationManager().NotificationsOutdatedAfterLogin;
}
