namespace Halvorn.Fennic.Social.Guilds.Overview;

/// <summary>Where the tabs of a guild's windows lead.</summary>
public enum GuildNavBarTabType
{
    Notifications = 0,
    Donations = 1,
    Contests = 2,
    ContestOverview = 3,
    Overview = 4,
    Invites = 5,
    Members = 6,
    EmblemEditor = 7,
}
