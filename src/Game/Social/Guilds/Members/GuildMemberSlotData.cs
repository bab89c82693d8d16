namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>A place in the guild.</summary>
/// <param name="Member">None as long as it is free.</param>
/// <param name="Locked">The guild has yet to collect for it.</param>
public sealed record GuildMemberSlotData(IGuildMember? Member = null, bool Locked = false);
