namespace Halvorn.Fennic.Features.Upgrades;

/// <summary>A module that an upgrade of its entity improves.</summary>
public interface IUpgradeBonusHandler
{
    void ApplyBonus(VOUpgradeBonusTemplate bonus);
}
