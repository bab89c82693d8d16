namespace Halvorn.Fennic.Rules.Shop;

/// <summary>Why something can't be bought now.</summary>
public enum ShopItemLockedReason
{
    MinLevel = 0,
    BuyLimitReached = 1,
    InsufficientBalance = 2,
    UnlockRequired = 3,

    /// <summary>It can.</summary>
    Unlocked = 4,
    GuildRequired = 5,
    GuildLevelRequired = 6,
    GuildMemberLevelRequired = 7,
}
