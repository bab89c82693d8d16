using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Features.Upgrades.Views;

/// <summary>A tooltip about the stage on a card.</summary>
public sealed record UpgradeToolTipConfig(UpgradeViewModel Upgrade, BaseToolTipTrigger? Trigger) : IToolTipConfig
{
    public string PrefabName => "UpgradeToolTip";
}
