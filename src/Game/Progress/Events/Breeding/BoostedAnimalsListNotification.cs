/*
 * Fills a popup list with the products it is given, one cell for each. Entries may be null and are
 * passed on as they are, so the cell has to cope with them.
 */
using Halvorn.Fennic.Features.Enclosures.Views;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Events.Breeding;

/// <summary>Lists the animals or enclosures that an event favours.</summary>
public sealed class BoostedAnimalsListNotification : AbstractNotification<BoostedAnimalsListNotificationData>
{
    public ListConfig ListConfig = null!;

    protected override void ProcessData(BoostedAnimalsListNotificationData data) =>
        ListConfig.Show(data.Products, static (BoostedAnimalViewmodel cell, IProductTemplate? product) => cell.SetData(product));
}
