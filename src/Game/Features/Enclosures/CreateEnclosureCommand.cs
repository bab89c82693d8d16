using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>The player has placed an enclosure. It has to be built, unless it was finished when it went into the warehouse.</summary>
public sealed class CreateEnclosureCommand(IProductTemplate product, EnclosureDataProvider enclosure, IUserProduct? userProduct = null)
    : CreateEntityFromInventoryCommand(product, enclosure, userProduct)
{
    private EnclosureDataProvider Enclosure => (EnclosureDataProvider)Entity;

    protected override void ExecuteCommand()
    {
        var stored = (EnclosureUserProductInfo?)UserProduct.Info;
        if (stored is not null) Enclosure.Restore(stored);
        base.ExecuteCommand();
        if (stored is not { Completed: true }) Entity.Owner.GetModule<EntityConstructionModule>()?.StartConstruction();
    }

    protected override Tally[] TalliesOfKind(string park) => Tallies.EnclosureBuilt($"{Enclosure.Template.Type}");
}
