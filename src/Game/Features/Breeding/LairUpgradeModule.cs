using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Rules.Upgrades;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>Raises a shelter stage by stage. No pin offers that: the player hears of it when a species asks for more.</summary>
public class LairUpgradeModule(IReadOnlyList<VOUpgradeTemplate> templates, List<VOUpgrade> upgrades, IUpgradable lair, IMessageBus bus)
    : UpgradeModule(Stages.OfLair, templates, upgrades, lair, bus, showUpgradePin: false)
{
    protected override string? Kind => "lair";

    /// <summary>A stage that no animal in the enclosure has waited for only looks better.</summary>
    protected override string QuestionAbout(VOUpgradeTemplate next)
    {
        var animals = Owner.GetModule<EnclosureObjectDataProvider>()?.Container?.GetContainedModules<AnimalDataProvider>().ToList();
        return animals is [_, ..] && animals.TrueForAll(animal => animal.Template.RequiredLairLevel < next.Stage)
            ? "confirm_upgrade_lair_not_needed_text" : base.QuestionAbout(next);
    }
}
