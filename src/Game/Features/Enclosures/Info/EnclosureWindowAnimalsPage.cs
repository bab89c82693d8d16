/*
 * Builds the animal page each time the window shows it. The modules of the animals in the
 * enclosure become list entries, followed by cards that lead to more animals or more room, and the
 * list passes each entry to an AnimalProductViewModel. The breeding displays are given the same
 * enclosure, and in the Animal Hospital a notice replaces the popularity.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Animals.Growth;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Features.Enclosures.Info;

/// <summary>The second page of the enclosure's window: its animals, and whether a baby is on its way.</summary>
public sealed class EnclosureWindowAnimalsPage : ViewModelBehavior
{
    public const string HINT_TYPE = "hint_enclosure_window_page2";

    public Text AnimalName = null!, Popularity = null!;
    public SwipeListConfig AnimalSwipeList = null!;
    public BreedingInfo BreedingInfo = null!;
    public EnclosureEmptyBreedingInfo EmptyBreedingInfo = null!;

    public SceneObject PopularityGroup = null!;

    /// <summary>Why there is nothing about breeding in the Animal Hospital.</summary>
    public SceneObject PatientsRest = null!;

    public EnclosureWindow MainWindow { get; private set; } = null!;

    public void Show(EnclosureWindow window)
    {
        MainWindow = window;
        var (enclosure, animals) = (window.Enclosure, window.CreateModuleList<AnimalDataProvider>());
        // An empty enclosure gets a fixed text and one with several species no name; otherwise the
        // first animal speaks for all, with an empty name if the shop doesn't know it.
        AnimalName.Content = animals is not [var first, ..] ? Loca.Get("window_enclosure_no_animal")
            : enclosure.HasMultipleSpecies ? "" : window.ProductOf(first.Template)?.Translation ?? "";

        var entries = animals.ConvertAll(EntryOf);
        Popularity.Content = StringUtils.FormatNumber(entries.Sum(static entry => entry.Popularity));
        // An empty enclosure can only lead to the shop. Otherwise the last animal's shop module
        // decides whether more may be bought, and a shared enclosure still leads to the shop,
        // where a species can be picked. Three animals that may be bought, unshared and outside
        // the hospital, give five cards: three animals, Place and Extend.
        if (animals is not [.., var last]) entries.Add(new(EnclosureAnimalListType.Shop));
        else if (last.Owner.GetModule<ShopEntityModule>() is { MayBuy: true })
            entries.Add(new(enclosure.Template.SharedInCurrentPark ? EnclosureAnimalListType.Shop : EnclosureAnimalListType.Place));
        if (!window.InRehab) entries.Add(new(EnclosureAnimalListType.Extend));
        AnimalSwipeList.Show(
            entries, static (AnimalProductViewModel cell, EnclosureAnimalListData entry) => cell.Data = entry,
            reset: static cell => cell.Data = null);

        BreedingInfo.Slot = enclosure.BreedingSlot;
        EmptyBreedingInfo.Enclosure = enclosure;
        (PopularityGroup.ActiveSelf, PatientsRest.ActiveSelf) = (!window.InRehab, window.InRehab);
    }

    private static EnclosureAnimalListData EntryOf(AnimalDataProvider animal)
    {
        // Each animal listed here must have a growth module, or building the page fails.
        var growth = animal.Owner.GetModule<AnimalGrowthModule>()!;
        return new(EnclosureAnimalListType.Animal, animal.Template, animal.Data, animal.Product, growth.Popularity, growth.IsBaby);
    }
}
