/*
 * Opens the popups about single animals one by one so that pictures can be taken of them. Steps
 * lists the popups with sample data, while Sweep goes through the product templates and
 * ScreenShotAllAnimalsAllStates through the enclosures of the current park; both are coroutines
 * that yield one shot after another. Whatever shows the popup for grown animals gets its data from
 * ComingOfAge, which also puts the animal in that popup's queue.
 */
using System.Collections;
using Halvorn.Core.Service;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Features.Animals.Popups;
using Halvorn.Fennic.Features.Breeding.Births;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>Shows the popups about single animals for their pictures.</summary>
internal sealed class AnimalScreenshots : ScreenshotCatalogue
{
    private const string Folder = "Animals";

    /// <summary>
    /// The first step starts a coroutine because it takes several pictures. The data of the others
    /// is built in lambdas, so animals and warehouse are looked up when a step runs and not when
    /// the list is made.
    /// </summary>
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(AnimalGrownNotification), () => Run.Start(ShowGrowth()), Delay: 8, Skip: true),
        Popup<AnimalHealedNotification>(static () => new AnimalHealedNotificationData { Animal = Animals[0] }),
        Popup<SellAnimalFromContextMenuNotification>(
            static () => new SellAnimalFromContextMenuNotificationData(Animals[0], Animals[0].Product!)),
        Popup<SellAnimalNotification>(static () => new SellAnimalNotificationData(
            ServiceLocator.GetService<IProductManager>().GetWarehouse().AddProduct("product_animal_alpaca", 1, increaseXpCount: true))),
    ];

    private static IInstanceManager Parks => ServiceLocator.GetService<IInstanceManager>();

    /// <summary>One picture of each animal that there is, in each of its colours.</summary>
    public override IEnumerator Sweep()
    {
        foreach (var product in ServiceLocator.GetService<IProductManager>().GetTemplates())
        {
            if (product.GetExtensionData<IConstructionPlan>() is not { Category: ConstructionCategory.Animal } plan) continue;
            // A species `yak` with the variant `red` gives the name Animals/yak_red_Screenshot,
            // and without a variant Animals/yak_Screenshot.
            yield return Shoot<AnimalBornNotification>(
                new AnimalBornNotificationData([new(plan.ObjectId, 2, plan.VariantId, IsShiny: false)]),
                $"{Folder}/{NameOf(plan.ObjectId, plan.VariantId)}_Screenshot", before: 6, after: 2);
        }
    }

    /// <summary>One of each animal in the park on screen, as it is shown when it comes of age.</summary>
    public IEnumerator ScreenShotAllAnimalsAllStates()
    {
        foreach (var enclosure in Parks.Current.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES))
        foreach (var (place, animal) in enclosure.GetModule<EnclosureContainerModule>()!.GetContainedModules<AnimalDataProvider>().Index())
        {
            // The label goes by the place in the enclosure, counted from 0: places 0 and 1 are
            // told apart by gender, and from place 2 on it is a baby.
            var label = place > 1 ? "baby" : animal.Data.Gender == Gender.Female ? "female" : "male";
            yield return Shoot<AnimalGrownNotification>(
                ComingOfAge(animal, mayExtend: false),
                $"{Folder}/{NameOf(animal.Data.animal_id, animal.Data.VariantId)}_{label}_Screenshot", before: place > 1 ? 6 : 7, after: 2);
        }
    }

    /// <summary>Several species have the same colours.</summary>
    private static string NameOf(string species, string? variant) => variant is null ? species : $"{species}_{variant}";

    /// <summary>It stands in line as if its time had just come, also if it is grown already.</summary>
    private static AnimalGrownNotificationData ComingOfAge(AnimalDataProvider animal, bool mayExtend)
    {
        // The animal is in the queue before the data is returned, and so before the popup that
        // gets it can open.
        AnimalQueue<AnimalGrownNotification>.Current.AddAnimalToQueue(animal);
        return new() { Animal = animal, ShowExtendTimeOption = mayExtend };
    }

    private IEnumerator ShowGrowth()
    {
        const string popup = nameof(AnimalGrownNotification);
        // Not every zoo has a baby just now.
        var byAge = Animals.OrderBy(static animal => animal.Data.AdultTime is null).ToList();
        // False sorts before true, so animals that still have an AdultTime come first: null, 5,
        // null becomes 5, null, null. The first is thus a baby if there is one, and the last is
        // grown if there is one. With a single animal both are the same, and the list must not be
        // empty.
        var (baby, adult) = (byAge[0], byAge[^1]);
        yield return Shoot<AnimalGrownNotification>(ComingOfAge(baby, mayExtend: true), $"{popup}_Baby");
        Show<AnimalGrownNotification>(ComingOfAge(adult, mayExtend: false));
        yield return Run.Shoot($"{popup}_Baby2");
        yield return Run.Shoot($"{popup}_Adult");
        // The popup was opened with Show and pictured by hand, so it is closed by hand too, with a
        // second for it to go.
        Bus.Publish(new CloseCurrentPopupMessage(this));
        yield return Wait.Seconds(1);
    }
}
