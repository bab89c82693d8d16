using Halvorn.Fennic.Rules.Modifiers;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>Less time to wait.</summary>
public sealed class PremiumAccountDurationBonus : PremiumAccountBonus
{
    public enum BonusType { ConstructionTime, Breeding, BreedingCooldown }

    [JsonProperty("source")] public BonusType DurationSource { get; set; }
    [JsonProperty] public int DurationPercent { get; set; }

    public override PremiumBonus Modifier => ModifierOf(DurationSource, DurationPercent);

    protected override string Key => $"pma_bonus_duration_{Word(DurationSource)}";

    /// <summary>The duration with the percent on top, not what is left of it.</summary>
    public int CalcDuration(int baseDuration) => Raised(baseDuration, DurationPercent);

    /// <summary>What is saved.</summary>
    public int GetBonusDuration(int baseDuration) => CalcDuration(baseDuration) - baseDuration;
}
