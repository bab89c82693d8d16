using Halvorn.Fennic.Rules.Shop;

namespace Halvorn.Fennic.Rules.Guilds;

/// <summary>How far a guild has to be, and a member in it, before he can buy something.</summary>
public readonly record struct GuildTerms(int GuildLevel, int MemberLevel)
{
    /// <param name="guild">The level of his guild; none while he is in no guild.</param>
    /// <param name="member">His own level in it.</param>
    /// <returns>Unlocked if the guild is no hindrance.</returns>
    public ShopItemLockedReason LockOf(int? guild, int member) =>
        guild is null ? ShopItemLockedReason.GuildRequired
        : guild < GuildLevel ? ShopItemLockedReason.GuildLevelRequired
        : member < MemberLevel ? ShopItemLockedReason.GuildMemberLevelRequired
        : ShopItemLockedReason.Unlocked;
}
