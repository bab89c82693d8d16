namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>A member's place among those of his guild.</summary>
/// <param name="UserId">The player; he may have left the guild.</param>
/// <param name="Rank">1 for the best.</param>
public sealed record GuildContestGuildRank(string UserId, string Username, int Score, int Rank);
