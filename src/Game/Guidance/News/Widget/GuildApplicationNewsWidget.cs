using Halvorn.Engine.Layout;
using Halvorn.Fennic.Social.Guilds;

namespace Halvorn.Fennic.Guidance.News.Widget;

/// <summary>Somebody wants to join the guild, and the player may decide about it.</summary>
public sealed class GuildApplicationNewsWidget : NewsWidget
{
    private IGuildManager? Guilds => Services.GetService<IGuildManager>();

    [Operation]
    public void ShowInviteWindow() => Guilds!.GetInviteManager().ShowGuildInviteWindow();

    protected override bool HasNews() =>
        Guilds is { UserMember.Role: > GuildMemberRole.Member } guilds && guilds.GetInviteManager().NewInvitesAvailable;
}
