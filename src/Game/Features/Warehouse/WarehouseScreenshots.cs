/*
 * Lists the pictures to be taken of the warehouse window and the sale popup. Both initializers use
 * Fill, which adds one piece of each product in Stock, so that ShowSales can then open the popup
 * for each entry of Sales.
 */
using System.Collections;
using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Features.Warehouse;

/// <summary>Shows the warehouse, and the sale of three sorts of things, for their pictures.</summary>
internal sealed class WarehouseScreenshots : ScreenshotCatalogue
{
    /// <summary>
    /// Each product here has to be in Stock as well, because ShowSales looks it up in the warehouse
    /// and counts on finding it.
    /// </summary>
    private static readonly (string Picture, string Product)[] Sales =
    [
        ("Construction", "product_building_store_drink_small"), ("Consumable", "product_deco_bush_rose_red"),
        ("Convertible", "product_animal_anaconda_giant"),
    ];

    /// <summary>What fills its shelves.</summary>
    private static readonly string[] Stock =
    [
        "product_animal_anaconda_giant_part", "product_animal_anaconda_giant", "product_deco_bush_rose_red",
        "product_building_store_drink_small", "product_animal_fennec_part",
    ];

    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(WarehouseWindow)),
        new(typeof(SellProductNotification), () => Run.Start(ShowSales()), Delay: 10, Skip: true),
    ];

    public override IEnumerator InitializeWindows() => Fill();

    public override IEnumerator InitializeNotifications() => Fill();

    private static IEnumerator Fill()
    {
        // Fill is no iterator, so these actions run as soon as it is called, and only the sending
        // is left to the returned enumerator.
        foreach (var product in Stock) Do(new AddProductAction { ProductId = product, Amount = 1 });
        return SendCommands();
    }

    private IEnumerator ShowSales()
    {
        var warehouse = ServiceLocator.GetService<IProductManager>().GetWarehouse();
        foreach (var (picture, product) in Sales)
        {
            // The info is ignored in the lookup, since a stack that carries info would otherwise
            // not be found.
            yield return Shoot<SellProductNotification>(
                new SellProductNotificationData(warehouse.GetProduct(product, ignoreInfoMatch: true)!),
                $"{nameof(SellProductNotification)}_{picture}");
        }
    }
}
