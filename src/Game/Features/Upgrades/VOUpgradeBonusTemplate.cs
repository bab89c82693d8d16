namespace Halvorn.Fennic.Features.Upgrades;

/// <summary>One thing that a stage improves.</summary>
public sealed class VOUpgradeBonusTemplate
{
    public UpgradeType? Type { get; set; }
    public float Amount { get; set; }

    /// <summary>The coins that a till holds more by it.</summary>
    public int AddedMoneyCap => Type == UpgradeType.MONEY_CAP ? (int)Amount : 0;
}
