using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Rules.Upgrades;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>Raises a shelter stage by stage. No pin offers that: the player hears of it when a species asks for more.</summary>
public class LairUpgradeModule(IReadOnlyList<VOUpgradeTemplate> templates, List<VOUpgrade> upgrades, IUpgradable lair, IMessageBus bus)
    : UpgradeModule(Stages.OfLair, templates, upgrades, lair, bus, showUpgradePin: false)
{
    protected override string? Kind => "lair";
}
