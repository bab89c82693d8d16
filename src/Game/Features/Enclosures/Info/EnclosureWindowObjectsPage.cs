/*
 * Fills the two lists of the objects page from what stands in the enclosure and from the templates
 * that suit it. Show stores the window, draws the decorations and then calls
 * RefreshEnclosureObjectList, which can also be called alone later to renew the objects. For each
 * type of object it asks which templates belong here, joins them with the shop product, the
 * unlocking and what is already placed, and hands the result to the cards. Outside the Animal
 * Hospital the enclosure's type or its animals choose the templates; in it, the homes of the
 * patients do.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Features.Enclosures.Info;

/// <summary>The first page of the enclosure's window: its decorations, and the objects that its animals call for.</summary>
public sealed class EnclosureWindowObjectsPage : ViewModelBehavior
{
    public const string HINT_TYPE = "hint_enclosure_window_page1";

    /// <summary>
    /// The cards appear in this order, as the templates are gathered type by type.
    /// </summary>
    private static readonly EnclosureObjectType[] ObjectTypes =
        [EnclosureObjectType.Feeding, EnclosureObjectType.Drinking, EnclosureObjectType.Toy, EnclosureObjectType.Lair];

    public SwipeListConfig DecoSwipeList = null!, EnclosureObjectSwipeList = null!;
    public Text OccupiedDecoCells = null!, Popularity = null!, OccupiedObjectCells = null!;
    public SceneObject DecoHeading = null!, ObjectsGroup = null!;

    public EnclosureWindow MainWindow { get; private set; } = null!;

    private EnclosureDataProvider Enclosure => MainWindow.Enclosure;

    public void Show(EnclosureWindow window)
    {
        MainWindow = window;
        var decorations = window.CreateModuleList<EnclosureDecoDataProvider>().ConvertAll(static deco => deco.Template);
        (OccupiedDecoCells.Content, OccupiedObjectCells.Content) = ($"{Enclosure.DecoRoom}", $"{Enclosure.ObjectRoom}");
        // Summed before the shop and extension entries join the same list, so the total covers
        // real decorations only.
        Popularity.Content = StringUtils.FormatNumber(decorations.Sum(static deco => deco.Popularity));
        ObjectsGroup.ActiveSelf = window.InRehab;
        // Nobody sells decorations for the patients' meadow. The objects have that room too.
        DecoHeading.ActiveSelf = DecoSwipeList.Object.ActiveSelf = !window.InRehab;
        // The hospital has no decoration list, so the objects get two rows: with 4 columns, 8
        // cards a page instead of 4.
        EnclosureObjectSwipeList.ItemsPerPage = EnclosureObjectSwipeList.Columns * (window.InRehab ? 2 : 1);

        // The entries are shared static templates that the cell recognises by comparison, so these
        // very objects must be added and not copies of them.
        decorations.Add(EnclosureDecoProductViewModel.ShopEntry);
        if (!window.InRehab) decorations.Add(EnclosureDecoProductViewModel.ExtendEntry);
        DecoSwipeList.Show(
            decorations,
            (EnclosureDecoProductViewModel cell, VOEnclosureDecoTemplate deco) => cell.Show(deco, window.ProductOf(deco)),
            reset: static cell => cell.Show(null, null));
        RefreshEnclosureObjectList();
    }

    /// <summary>
    /// Show must have run before, since it sets the window that this reads.
    /// </summary>
    public void RefreshEnclosureObjectList()
    {
        var placed = MainWindow.CreateModuleList<EnclosureObjectDataProvider>();
        var warehouse = Services.GetService<IProductManager>().GetWarehouse();
        List<EnclosureObjectCollectionData> entries = [];
        foreach (var template in ObjectTypes.SelectMany(GetTemplatesForEnclosureObjectType))
        {
            // An object without a product in the shop gets no card, because the card needs one for
            // its name, level and id.
            if (MainWindow.ProductOf(template) is not { } product) continue;

            // Only a shop item that asks for unlocking is checked against the warehouse; a product
            // without shop data counts as unlocked.
            var unlocked = product.GetExtensionData<IShopItem>() is not { UnlockRequired: true }
                || warehouse.IsProductManuallyUnlocked($"{product.Id}");
            var present = placed.Find(thing => thing.Template.Id == template.Id);
            // A lair that stands here shows its own stage. In all other cases, a missing lair
            // included, the stage that the container requires is passed on.
            var stage = present is { Template.Type: EnclosureObjectType.Lair }
                ? present.Data.UpgradeStage : Enclosure.Container.RequiredLairLevel;
            entries.Add(new(
                product, MayPlace: unlocked && Enclosure.Container.ContainsAnimals, Placed: present is not null,
                Services.GetService<IUserLevelProvider>().Level!.Level, stage));
        }
        EnclosureObjectSwipeList.Show(
            entries, static (EnclosureObjectCollectionViewModel cell, EnclosureObjectCollectionData entry) => cell.Data = entry,
            reset: static cell => cell.Data = null);
    }

    /// <summary>The objects of one type that belong into this enclosure, whether they are there or not.</summary>
    public IEnumerable<VOEnclosureObjectTemplate> GetTemplatesForEnclosureObjectType(EnclosureObjectType type)
    {
        // This query is deferred, so it runs anew wherever it is read, such as once per animal for
        // the toys below.
        var all = Services.GetService<IFactoryManager>().GetFactory<EnclosureObjectFactory>()!.GetTemplates()
            .OfType<VOEnclosureObjectTemplate>().Where(template => template.Type == type);
        // Patients get no lair.
        if (MainWindow.InRehab) return type == EnclosureObjectType.Lair ? [] : ForPatients(all);
        // Feeding, drinking and lair are bound to the enclosure's type, and the first match alone
        // is shown even if several fit.
        if (type != EnclosureObjectType.Toy) return all.Where(template => template.AllowedEnclosureType == Enclosure.Template.Type).Take(1);

        // Animals decide by their need to play. With none there, the toys still standing are
        // listed, and Intersect drops placed things of other types.
        var toys = Enclosure.Container.ContainsAnimals
            ? MainWindow.CreateModuleList<AnimalDataProvider>().SelectMany(animal => all.Where(toy => PlaysWith(animal, toy)))
            : MainWindow.CreateModuleList<EnclosureObjectDataProvider>().Select(static thing => thing.Template).Intersect(all);
        // Two animals that ask for the same toy would otherwise give it two cards.
        return toys.Distinct();
    }

    /// <summary>First what serves all of them, then what is made for the homes that they come from.</summary>
    private IEnumerable<VOEnclosureObjectTemplate> ForPatients(IEnumerable<VOEnclosureObjectTemplate> templates)
    {
        // Special and water enclosures are left out of the homes, so objects made for those types
        // never pass the filter below.
        var homes = Enclosure.Container.GetAmountOfAnimalsByEnclosureType(addRehab: true).Keys
            .Where(static home => !home.IsSpecialEnclosureType() && !home.IsWaterEnclosure()).ToHashSet();
        // True sorts before false in descending order, so ids with "rehab" lead; the sort is
        // stable, and the rest keep the order of the factory.
        return templates.Where(template => homes.Contains(template.AllowedEnclosureType))
            .OrderByDescending(static template => $"{template.Id}".Contains("rehab"));
    }

    /// <summary>
    /// An animal without a need to play gives null here, which counts as no.
    /// </summary>
    private static bool PlaysWith(AnimalDataProvider animal, VOEnclosureObjectTemplate toy) =>
        animal.Template.NeedOf(NeedType.Play)?.ToCareNeed().AsksFor($"{toy.Id}") == true;
}
