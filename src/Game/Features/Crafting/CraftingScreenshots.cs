/*
 * Lists the crafting window and its popups as screenshot steps, each popup with sample data taken
 * from the loaded products and the warehouse. The samples sit in lambdas, so they are looked up
 * when a step asks for its data and not when the list is built.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Features.Crafting.Milling;
using Halvorn.Fennic.Features.Crafting.Parts;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Features.Crafting;

/// <summary>Shows the parts and what can be done with them for their pictures.</summary>
internal sealed class CraftingScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(ProductPartsWindow)),
        Popup<MillCraftableNotification>(
            static () => new MillCraftableNotificationData(Craftable, 10),
            "alert_button_ok"),
        Popup<ConvertibleDetailNotification>(static () => new ConvertibleDetailNotificationData(Convertible)),
        Popup<ConvertManyNotification>(
            static () => new ConvertManyNotificationData(Convertible) { Title = SampleTitle, Content = SampleText },
            "alert_button_ok"),
    ];

    private static IProductManager Products => ServiceLocator.GetService<IProductManager>();

    /// <summary>
    /// Takes the first template with dust data, whether or not the player holds it; without one,
    /// First throws.
    /// </summary>
    private static CraftableInfo Craftable =>
        Products.GetTemplates().Select(static product => product.GetExtensionData<CraftableInfo>()).OfType<CraftableInfo>().First();

    /// <summary>
    /// Needs a stack of the convertible category in the warehouse, or First throws.
    /// </summary>
    private static IUserProduct Convertible => Products.GetWarehouse().GetProducts()
        .First(static stack => stack.ProductTemplate.Categories.Contains(ProductCategory.Convertible));
}
