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
            static () => new MillCraftableNotificationData(Parts(10).ProductTemplate.GetExtensionData<CraftableInfo>()!, 10),
            "alert_button_ok") with { Place = 53 },
        Popup<ConvertibleDetailNotification>(static () => new ConvertibleDetailNotificationData(Parts(8))) with { Place = 55 },
        Popup<ConvertManyNotification>(
            static () => new ConvertManyNotificationData(Parts(30)) { Title = SampleTitle, Content = SampleText },
            "alert_button_ok") with { Place = 56 },
    ];

    private static IUserProduct Parts(int count)
    {
        var stack = ServiceLocator.GetService<IProductManager>().CreateUserProduct("product_animal_fennec_part");
        stack.Count = count;
        return stack;
    }
}
