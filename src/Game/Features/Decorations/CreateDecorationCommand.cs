using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Decorations;

/// <summary>The player has placed a decoration. A plant comes freshly watered.</summary>
public sealed class CreateDecorationCommand(IProductTemplate product, DecorationDataProvider decoration, IUserProduct? userProduct = null)
    : CreateEntityFromInventoryCommand(product, decoration, userProduct)
{
    private DecorationDataProvider Decoration => (DecorationDataProvider)Entity;
    private VODecorationTemplate Template => Decoration.Template;

    protected override void ExecuteCommand()
    {
        if (Decoration.IsPlant) Decoration.Data.WaterTime = new(EpochTime.NOW().ToLong() + Template.WaterDuration);
        base.ExecuteCommand();
    }

    protected override Tally[] TalliesOfKind(string park) =>
        Tallies.DecorationBuilt($"{Template.SubType}", park, Template.Popularity, Template.EventInfo?.EventId);
}
