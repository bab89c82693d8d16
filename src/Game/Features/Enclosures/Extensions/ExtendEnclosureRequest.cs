/*
 * Pays for one block and turns the previewed shape of an enclosure into its lasting one. The block
 * must be among the enclosure's cells before this runs, since KeepShape learns only that one block
 * was added, not which. Sound, texts, message and statistics follow once the shape is kept.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.ParkTexts;
using Halvorn.Fennic.Ui.Sprites;
using SkiaSharp;

namespace Halvorn.Fennic.Features.Enclosures.Extensions;

/// <summary>The player buys the block that an enclosure is shown with already.</summary>
/// <param name="enclosure">Which one.</param>
/// <param name="price">Of the block.</param>
/// <param name="extensionCell">Its middle.</param>
public class ExtendEnclosureRequest(EnclosureDataProvider enclosure, IBasePrice price, Cell extensionCell) : BasePaymentRequest(price)
{
    public override string CommandName => "extendEnclosure";

    /// <summary>
    /// Worked out anew from the enclosure, so a discount that has begun or ended since the price
    /// was handed in shows up here.
    /// </summary>
    protected override IEnumerable<IBasePrice> PricesNow => [EnclosureExtensionInputMode.CalcPrice(enclosure.Owner)];

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        // Read before KeepShape, or the comparison below would have no old value.
        var places = enclosure.RoomMates?.Possible;
        enclosure.KeepShape(blocksAdded: 1);
        Sounds.PlaySound(Sounds.FENCE);
        // Going from 4 to 5 possible animals shows the text, 4 to 4 doesn't. Without room mates
        // the comparison with null is false, and nothing is shown.
        if (!enclosure.Template.SharedInCurrentPark && enclosure.RoomMates?.Possible > places)
        {
            Bus.Publish(new ShowScrollingMessageMessage(
                this, Loca.Get("scrolling_enclosure_space_increased"), SKColors.White, extensionCell, new(0, -20),
                IconUtils.GetIcon("icon_category_animal")));
        }
        Bus.Publish(new EnclosureExtendedMessage(this, enclosure.Container));

        var statistics = ServiceLocator.GetService<IStatistics>();
        statistics.Raise(Tallies.EnclosureExtended(enclosure.TemplateName));
        statistics.Raise(Tallies.EnclosureCellsUpdated($"{ServiceLocator.GetService<IInstanceManager>().Own.ParkManager.ParkTemplate.Id}"));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        enclosure.AddShape(data);
    }
}
