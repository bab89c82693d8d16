using System.Collections;
using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Features.Warehouse;

/// <summary>Shows the warehouse, and the sale of three sorts of things, for their pictures.</summary>
internal sealed class WarehouseScreenshots : ScreenshotCatalogue
{
    private static readonly (string Picture, string Product)[] Sales =
    [
        ("Construction", "product_building_store_drink_small"), ("Consumable", "product_deco_bush_rose_red"),
        ("Convertible", "product_animal_anaconda_giant"),
    ];

    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(WarehouseWindow)) { Place = 75 },
        new(typeof(SellProductNotification), () => Run.Start(ShowSales()), Delay: 10, Skip: true) { Place = 89 },
    ];

    private IEnumerator ShowSales()
    {
        var warehouse = ServiceLocator.GetService<IProductManager>().GetWarehouse();
        foreach (var (picture, product) in Sales)
        {
            var stack = warehouse.GetProduct(product, ignoreInfoMatch: true) ?? warehouse.AddProduct(product, 1, increaseXpCount: false);
            yield return Shoot<SellProductNotification>(
                new SellProductNotificationData(stack), $"{nameof(SellProductNotification)}_{picture}");
        }
    }
}
