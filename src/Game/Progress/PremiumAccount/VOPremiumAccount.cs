using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.PremiumAccount;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <inheritdoc cref="IPremiumAccount"/>
public sealed class VOPremiumAccount : IPremiumAccount
{
    [JsonProperty("current_xp")] public long CurrentXp { get; set; }
    [JsonProperty("current_level")] public int CurrentLevel { get; set; }
    [JsonProperty("current_tier")] public string? CurrentTier { get; set; }
    [JsonProperty("expire_time")] public EpochTime? ExpireTime { get; set; }
    [JsonProperty("extend_time_limit")] public EpochTime? ExtendTimeLimit { get; set; }
    [JsonProperty("extend_count")] public int ExtendedCount { get; set; }
    [JsonProperty("next_quest_time")] public EpochTime? NextQuestTime { get; set; }
    [JsonProperty("daily_bonus_collectable")] public bool DailyBonusCollectable { get; set; }
    [JsonProperty("times_extended")] public int TimesExtended { get; set; }

    /// <summary>At the login. From then on they are in the player's balance.</summary>
    [JsonProperty("stamp_coins")] public int StampCoins { get; set; }

    [JsonIgnore]
    public AccountTerm Term
    {
        get => new(CurrentTier, ExpireTime?.ToLong(), ExtendTimeLimit?.ToLong());
        set => (CurrentTier, ExpireTime, ExtendTimeLimit) = (value.Tier, TimeOf(value.End), TimeOf(value.LastChance));
    }

    private static EpochTime? TimeOf(long? seconds) => seconds is { } time ? new(time) : null;
}
