/*
 * Opens the tooltip for the card above it in the scene, unless that card has no stage. The card is
 * searched for once and then kept.
 */
using System.Numerics;
using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Features.Upgrades.Views;

/// <summary>Explains the stage on the card that it stands in.</summary>
public sealed class UpgradeToolTipTrigger : BaseToolTipTrigger
{
    public UpgradeViewModel Upgrade => field ??= Object.FindAbove<UpgradeViewModel>()!;

    protected override bool MayTrigger => Upgrade.Upgrade is not null;

    protected override void CreateToolTip(Vector2 position) =>
        ToolTipManager.Instance?.ShowToolTip(new UpgradeToolTipConfig(Upgrade, this), position);
}
