using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>The player has placed an enclosure.</summary>
public sealed class CreateEnclosureCommand(IProductTemplate product, EnclosureDataProvider enclosure, IUserProduct? userProduct = null)
    : CreateEntityFromInventoryCommand(product, enclosure, userProduct)
{
    private EnclosureDataProvider Enclosure => (EnclosureDataProvider)Entity;

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        Entity.Owner.GetModule<EntityConstructionModule>()?.StartConstruction();
    }

    protected override Tally[] TalliesOfKind(string park) => Tallies.EnclosureBuilt($"{Enclosure.Template.Type}");
}
