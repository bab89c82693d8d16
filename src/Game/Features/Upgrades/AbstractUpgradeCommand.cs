/*
 * Holds the module and the upgrade for the free commands about upgrades, and lets the module name
 * both in the data for the server.
 */
using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Features.Upgrades;

/// <summary>The base of free commands about one upgrade.</summary>
public abstract class AbstractUpgradeCommand(UpgradeModule module, VOUpgrade upgrade) : AbstractCommand
{
    protected UpgradeModule Module => module;
    protected VOUpgrade Upgrade => upgrade;

    protected override void AddTransferData(Dictionary<string, object?> data) => module.Identify(upgrade.UpgradeId, data);
}
