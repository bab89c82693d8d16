using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Features.Animals.Popups;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Factories;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>Shows the popups about single animals for their pictures.</summary>
internal sealed class AnimalScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        Popup<AnimalGrownNotification>(static () => new AnimalGrownNotificationData { Animal = Sample }),
        Popup<AnimalHealedNotification>(static () => new AnimalHealedNotificationData { Animal = Sample }),
        Popup<SellAnimalFromContextMenuNotification>(static () => new SellAnimalFromContextMenuNotificationData(Sample, Sample.Product!)),
        Popup<SellAnimalNotification>(static () => new SellAnimalNotificationData(
            ServiceLocator.GetService<IProductManager>().GetWarehouse().AddProduct("product_animal_fennec", 3, increaseXpCount: false))),
    ];

    /// <summary>It is in no park: a new player has no animal yet.</summary>
    private static AnimalDataProvider Sample => ServiceLocator.GetService<IFactoryManager>()
        .CreateNewEntity("animal_fennec", typeof(VOAnimal)).GetModule<AnimalDataProvider>()!;
}
