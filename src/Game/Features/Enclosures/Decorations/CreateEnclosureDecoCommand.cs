/*
 * Carries out the placing of a decoration from the inventory. The id of the chosen enclosure goes
 * into the decoration's data and the decoration joins the enclosure's contents before the base
 * command runs; only then are the animals drawn to it. The transfer data reads the same id, so it
 * has to be set first.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Enclosures.Decorations;

/// <summary>The player has put a decoration into an enclosure.</summary>
public sealed class CreateEnclosureDecoCommand(
    IProductTemplate product, EnclosureDecoDataProvider deco, GameEntity enclosure, IUserProduct? userProduct = null)
    : CreateEntityFromInventoryCommand(product, deco, userProduct)
{
    private EnclosureDecoDataProvider Deco => (EnclosureDecoDataProvider)Entity;

    protected override void ExecuteCommand()
    {
        // Whoever hears that it is built finds it in its enclosure.
        var container = enclosure.GetModule<EnclosureContainerModule>()!;
        Deco.Data.EnclosureInstanceId = container.DataProvider.Id;
        // Also sets EnclosureEntity on the decoration, and does nothing if it is registered there
        // already.
        container.RegisterContainedEntity(Deco.Owner);
        base.ExecuteCommand();
        Novelty.AttractAnimals(Deco.Owner, container);
    }

    /// <summary>
    /// Counts under the type that the template allows, not under that of the enclosure it was put
    /// into.
    /// </summary>
    protected override Tally[] TalliesOfKind(string park) => Tallies.EnclosureDecoBuilt(Deco.Template.AllowedEnclosureType.GetKey());

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("enclosure_instance_id", Deco.Data.EnclosureInstanceId);
    }
}
