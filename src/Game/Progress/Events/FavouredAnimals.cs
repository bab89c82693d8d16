using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Progress.Events.Breeding;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Events;

/// <summary>Finds and shows the animals that an event favours.</summary>
internal static class FavouredAnimals
{
    /// <summary>As many pictures as a window has room for.</summary>
    private const int Places = 6;

    /// <summary>What the patients' products have before the species.</summary>
    private const int ProductPrefix = 8;

    private static IFactoryManager Factories => ServiceLocator.GetService<IFactoryManager>();

    /// <param name="animalIds">The species; without a list, all that live in the type of enclosure.</param>
    /// <returns>None where a species is no product.</returns>
    public static List<IProductTemplate?> Of(IEnumerable<string>? animalIds, EnclosureType? home) =>
        [.. (animalIds ?? SpeciesIn(home)).Select(static id => ProductOf(id))];

    public static List<VOAnimalTemplate> Templates => Factories.GetFactory<AnimalFactory>()!.Templates.GetTemplates().ToList();

    /// <summary>The enclosures of a type; none that this game doesn't know.</summary>
    public static IProductTemplate? EnclosureOf(EnclosureType type) =>
        Factories.GetFactory<EnclosureFactory>()!.Templates.GetTemplates().FirstOrDefault(enclosure => enclosure.Type == type) is { } first
            ? ProductOf($"{first.Id}") : null;

    /// <summary>The first of them stand at the end, behind empty places.</summary>
    public static void ShowFirst(this ListConfig pictures, IReadOnlyList<IProductTemplate?> animals)
    {
        var shown = animals.Take(Places).ToList();
        if (shown.Count < Places)
        {
            shown.AddRange(Enumerable.Repeat<IProductTemplate?>(null, Places - shown.Count));
            shown.Reverse();
        }
        pictures.Show(shown, static (ProductImage picture, IProductTemplate? animal) => picture.Product = animal);
    }

    public static void ShowList(object sender, string title, IReadOnlyList<IProductTemplate?> products) =>
        ServiceLocator.GetService<IMessageBus>().Show(new ShowPopupMessage(
            sender, typeof(BoostedAnimalsListNotification), null, new BoostedAnimalsListNotificationData(products) { Title = title }));

    private static IProductTemplate? ProductOf(string objectId) =>
        ServiceLocator.GetService<IConstructionManager>().GetPlanForObject(objectId)?.ProductTemplate;

    private static IEnumerable<string> SpeciesIn(EnclosureType? home) => home switch
    {
        null => [],
        EnclosureType.Rehab => ServiceLocator.GetService<IProductManager>().GetTemplates()
            .Where(static product => product.GetExtensionData<ProductShopInfo>()?.Categories is { } shelves
                && shelves.Contains(ShopCategory.Rehab) && shelves.Contains(ShopCategory.Animal))
            .Select(static product => $"{product.Id}"[ProductPrefix..]),
        _ => Templates.Where(animal => animal.AllowedEnclosureType == home).Select(static animal => $"{animal.Id}"),
    };
}
