using Halvorn.Engine.Layout;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Social.Guilds;

namespace Halvorn.Fennic.Guidance.News.Widget;

/// <summary>Somebody wants to join the guild, and the player may decide about it.</summary>
public sealed class GuildApplicationNewsWidget : NewsWidget
{
    private IGuildManager? Guilds => Services.GetService<IGuildManager>();

    [Operation]
    public void ShowInviteWindow() => Guilds!.GetInviteManager().ShowGuildInviteWindow();

    protected override bool HasNews() =>
        Guilds is { UserMember: { } member } guilds && member.Role.May(GuildDeed.Invite) && guilds.GetInviteManager().NewInvitesAvailable;
}
