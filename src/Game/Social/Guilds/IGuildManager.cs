namespace Halvorn.Fennic.Social.Guilds;

/// <summary>Knows the player's guild.</summary>
public interface IGuildManager
{
    /// <summary>None while he is in no guild.</summary>
    int? GuildLevel { get; }

    /// <summary>How far he has come in it himself.</summary>
    int MemberLevel { get; }

    /// <summary>The player as its member; none while he is in no guild.</summary>
    IGuildMember? UserMember { get; }

    IGuildInviteManager GetInviteManager();

    IGuildContestManager GetContestManager();

    IGuildDonationManager GetDonationManager();

    IGuildNotificationManager GetNotificationManager();

    void ShowOverviewWindow();
}
