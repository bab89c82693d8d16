namespace Halvorn.Fennic.Server.Features.Guilds;

/// <summary>The corners of a guild that a member's game fetches apart. "last_invite_update" tells of Invite.</summary>
internal enum GuildArea
{
    Donations,
    Notifications,
    PinnedNotifications,
    Emblem,

    /// <summary>Those that the guild has entered.</summary>
    GuildContest,

    Invite,

    /// <summary>Who is in it, and all else that is told of the guild itself.</summary>
    Member,
}
