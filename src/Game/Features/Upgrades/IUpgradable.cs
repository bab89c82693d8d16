using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Features.Upgrades;

/// <summary>Something in the park that is raised stage by stage.</summary>
public interface IUpgradable
{
    string Id { get; }

    /// <summary>Makes the upgrade's stage its own, with all that it brings.</summary>
    void ApplyBoni(VOUpgrade upgrade);

    /// <summary>0 before the first upgrade.</summary>
    int UpgradeStage { get; }

    bool UnderConstruction { get; }

    /// <summary>Counts a finished upgrade for its kind.</summary>
    void IncreaseUpgradeTypeStatistics();

    /// <summary>With the discount that holds now.</summary>
    IBasePrice? GetUpgradePrice(VOUpgradeTemplate template);

    bool IsUpgradeDiscounted();
}
