using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rendering.Models;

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

    protected override void CountNew()
    {
        Statistics.IncrementStat($"enclosure_type_{Enclosure.Template.Type.ToString().ToLowerInvariant()}_built");
        Statistics.IncrementStat("enclosure_built");
    }
}
