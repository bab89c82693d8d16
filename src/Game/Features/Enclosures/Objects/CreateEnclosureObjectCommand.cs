/*
 * Puts a placed object into its enclosure and gets it ready for use. ExecuteCommand links object
 * and enclosure, lets the base command build it, restores the upgrades an inventory item brought
 * along, attracts the animals and charges a new object that isn't a trough.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>The player has put an object into an enclosure. The animals come to look, and use it if they have waited.</summary>
public class CreateEnclosureObjectCommand(
    IProductTemplate product, EnclosureObjectDataProvider thing, GameEntity enclosure, IUserProduct? userProduct = null)
    : CreateEntityFromInventoryCommand(product, thing, userProduct)
{
    private readonly EnclosureContainerModule home = enclosure.GetModule<EnclosureContainerModule>()!;

    private EnclosureObjectDataProvider Thing => (EnclosureObjectDataProvider)Entity;

    protected override void ExecuteCommand()
    {
        // Whoever hears that it is built finds it in its enclosure.
        Thing.Data.EnclosureInstanceId = home.DataProvider.Id;
        home.RegisterContainedEntity(Thing.Owner);
        base.ExecuteCommand();
        // Upgrades come back before the recharge below, so that the refill finds the object as it
        // was upgraded.
        if (UserProduct.Info is EnclosureObjectUserProductInfo before) Restore(before);
        Novelty.AttractAnimals(Thing.Owner, home);
        // ReCharge offers the charges to waiting needs of the enclosure, so the object must be
        // registered there by now. Troughs are left out and get their charges when food is chosen
        // for them.
        if (IsNew && Thing.Template.Type != EnclosureObjectType.Feeding) Thing.Owner.GetModule<EnclosureObjectChargeModule>()?.ReCharge();
    }

    protected override Tally[] TalliesOfKind(string park) => Tallies.EnclosureObjectBuilt($"{Thing.Template.Type}", park);

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("enclosure_instance_id", home.DataProvider.Id);
    }

    private void Restore(EnclosureObjectUserProductInfo before)
    {
        Thing.Data.UpgradeStage = before.UpgradeStage;
        // Without stored upgrades the module keeps what it has; the stage is set either way.
        if (before.Upgrades is { } upgrades) Thing.Owner.GetModule<UpgradeModule>()?.OverrideUpgrades(upgrades);
    }
}
