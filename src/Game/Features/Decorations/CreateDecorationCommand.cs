/*
 * Sets the timers of a newly placed decoration before the base command runs: a plant gets its next
 * thirst, an event decoration its first currency drop. Both go into the decoration's own data
 * first, so that whatever the base then does already finds them there.
 */
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Rules.Events;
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
        if (Decoration.IsPlant) Decoration.Water();
        var empty = UserProduct.Info is DecorationUserProductInfo { Empty: true };
        // Without a wait from FirstWait the drop time stays as it was; a wait of 600 sets it to
        // 600 seconds from now.
        if (Template.EventInfo is { } info
            && EventDrops.FirstWait(info.EventId, info.DropDuration, IsNew, empty, ModifierProvider.Current) is { } wait)
            Decoration.Data.EventCurrencyDropTime = new(EpochTime.NOW().ToLong() + wait);
        base.ExecuteCommand();
    }

    protected override Tally[] TalliesOfKind(string park) =>
        Tallies.DecorationBuilt($"{Template.SubType}", park, Template.Popularity, Template.EventInfo?.EventId);
}
