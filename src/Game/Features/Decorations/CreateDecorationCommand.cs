using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Features.Decorations;

/// <summary>The player has placed a decoration. A plant comes freshly watered.</summary>
public sealed class CreateDecorationCommand(IProductTemplate product, DecorationDataProvider decoration, IUserProduct? userProduct = null)
    : CreateEntityFromInventoryCommand(product, decoration, userProduct)
{
    private DecorationDataProvider Decoration => (DecorationDataProvider)Entity;

    protected override void ExecuteCommand()
    {
        if (Decoration.IsPlant) Decoration.Data.WaterTime = new(EpochTime.NOW().ToLong() + Decoration.Template.WaterDuration);
        base.ExecuteCommand();
    }

    protected override void CountNew()
    {
        var template = Decoration.Template;
        var kind = template.SubType.ToString().ToLowerInvariant();
        var park = ServiceLocator.GetService<IInstanceManager>().Own.ParkManager.ParkTemplate.Id;
        Statistics.IncrementStat($"decoration_{kind}_built");
        Statistics.IncrementStat($"decoration_{kind}_{park}_built");
        Statistics.IncrementStat("decoration_built");
        Statistics.IncrementStat($"decoration_{park}_built");
        Statistics.IncrementStat("all_decoration_popularity_collected", template.Popularity);
        Statistics.IncrementStat($"{kind}_popularity_collected", template.Popularity);
    }
}
