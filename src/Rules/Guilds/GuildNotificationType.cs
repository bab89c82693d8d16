namespace Halvorn.Fennic.Rules.Guilds;

/// <summary>What stands on a guild's board: what its members write, and from ten on what the server tells.</summary>
public enum GuildNotificationType
{
    UserMessage = 1,
    UserSticker = 2,
    MemberJoined = 10,
    MemberLeft = 11,
    DonationStarted = 20,
    DonationRedeemed = 21,
}
