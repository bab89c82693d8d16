namespace Halvorn.Fennic.Rules.Shop;

/// <summary>Who may buy a product, and how many of it.</summary>
/// <param name="MinLevel">From this level on.</param>
/// <param name="UnlockRequired">Only when a reward has opened it.</param>
/// <param name="LimitStart">How many at that level.</param>
/// <param name="LevelsPerStep">Every so many levels the limit grows; 0: never.</param>
/// <param name="LimitStep">By this much, as it does when the player pays for more.</param>
/// <param name="LimitMax">Levels take it no further.</param>
public readonly record struct ShopTerms(
    int MinLevel, bool UnlockRequired, float LimitStart, float LevelsPerStep, float LimitStep, int LimitMax)
{
    /// <summary>The limit of what has none to speak of.</summary>
    public const int Unlimited = 999;

    /// <summary>How many a player may have bought in all.</summary>
    public int LimitAt(int level, Allowance player)
    {
        if (level < MinLevel) return player.Unlocked ? player.Extended + (int)LimitStart : 0;

        var steps = LevelsPerStep > 0 ? (int)((level - MinLevel) / LevelsPerStep) : 0;
        return player.Extended + player.Granted + Math.Min((int)(LimitStart + steps * LimitStep), LimitMax);
    }

    /// <summary>The first thing that keeps a player from buying.</summary>
    /// <param name="level">His level.</param>
    /// <param name="player">What he has bought and was allowed.</param>
    /// <param name="room">How many he wants, taken from his limit: below 0 they are too many.</param>
    /// <param name="affordable">He can pay for them.</param>
    public ShopItemLockedReason LockOf(int level, Allowance player, int room, bool affordable) =>
        level < MinLevel && !player.Unlocked ? ShopItemLockedReason.MinLevel
        : UnlockRequired && !player.Unlocked ? ShopItemLockedReason.UnlockRequired
        : !affordable ? ShopItemLockedReason.InsufficientBalance
        : room < 0 ? ShopItemLockedReason.BuyLimitReached
        : ShopItemLockedReason.Unlocked;
}
