/*
 * Keeps the state of the premium account in separate JSON fields, and offers tier, end and last
 * chance together as Term. Commands change the account by assigning a new Term.
 */
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.PremiumAccount;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <inheritdoc cref="IPremiumAccount"/>
public sealed class VOPremiumAccount : IPremiumAccount
{
    public long CurrentXp { get; set; }
    public int CurrentLevel { get; set; }
    public string? CurrentTier { get; set; }
    public EpochTime? ExpireTime { get; set; }
    public EpochTime? ExtendTimeLimit { get; set; }
    [JsonProperty("extend_count")] public int ExtendedCount { get; set; }
    public EpochTime? NextQuestTime { get; set; }
    public bool DailyBonusCollectable { get; set; }
    public int TimesExtended { get; set; }

    /// <summary>At the login. From then on they are in the player's balance.</summary>
    public int StampCoins { get; set; }

    [JsonIgnore]
    public AccountTerm Term
    {
        get => new(CurrentTier, ExpireTime?.ToLong(), ExtendTimeLimit?.ToLong());
        // All three are replaced at once, and a null in the new term clears its field, so no old
        // time is left beside a new tier.
        set => (CurrentTier, ExpireTime, ExtendTimeLimit) = (value.Tier, TimeOf(value.End), TimeOf(value.LastChance));
    }

    private static EpochTime? TimeOf(long? seconds) => seconds is { } time ? new(time) : null;
}
