/*
 * Lets the player pick the enclosure for a breeding slot, filtered by type. Init gathers the types
 * and the fitting enclosures once, and RefreshFilter then narrows them down to the chosen type and
 * fills the list. A click on a card comes in through EnclosureSelected and leads on to the pair.
 * The action last seen decides whether the filter and the page survive a return.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Views;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Breeding.Places;

/// <summary>Lists the enclosures from which a pair can come, those first in which one could begin at once.</summary>
public sealed class BreedingEnclosureSelectionWindow : BaseWindow<BreedingEnclosureSelectionWindowAction>
{
    public const string HintType = "breeding_enclosure_selection_window_hint";

    private IBreedingManager breeding = null!;
    private IInstanceManager instances = null!;
    /// <summary>
    /// In the same order as the dropdown's entries, since RefreshFilter looks up the chosen type by
    /// its index.
    /// </summary>
    private List<EnclosureTypeOptionData> types = [];
    private List<EnclosureContainerModule> enclosures = [];

    /// <summary>What the player last looked at it for. From a pair or a question he comes back to the list as he left it.</summary>
    private BreedingEnclosureSelectionWindowAction? seen;

    public Dropdown EnclosureTypeDropdown = null!;
    public SwipeListConfig EnclosureListConfig = null!;
    public HintViewModel Hint = null!;

    [Operation]
    public void OnFilterSelected() => RefreshFilter(keepPage: false);

    /// <summary>
    /// Called by name from the card of the enclosure, EnclosureBreedingSelectionViewModel.
    /// </summary>
    [Operation]
    public void EnclosureSelected(EnclosureContainerModule enclosure) =>
        breeding.ShowBreedingWindow(enclosure.DataProvider, WindowAction!.TargetSlot, fromSelection: true, fromLair: false);

    protected override void registerServices()
    {
        base.registerServices();
        (breeding, instances) = (Services.GetService<IBreedingManager>(), Services.GetService<IInstanceManager>());
    }

    protected override void Init()
    {
        base.Init();
        // The entry without a type stands first and lets all types through, so index 0 means no
        // filter.
        types = [new(EnclosureType: null), .. AllowedTypes().Select(static type => new EnclosureTypeOptionData(type))];
        EnclosureTypeDropdown.Options = types;
        // The same action as last time means that the player has come back. It has to be compared
        // before the next line overwrites it.
        var returns = WindowAction == seen;
        seen = WindowAction;
        if (!returns) EnclosureTypeDropdown.Set(0);
        // An enclosure is listed if it has animals, if its type is among the allowed ones, and if
        // no slot already holds a pair from it.
        enclosures =
        [
            .. instances.Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES)
                .Select(static enclosure => enclosure.GetModule<EnclosureContainerModule>()!)
                .Where(home => home.ContainsAnimals && types.Exists(type => type.EnclosureType == home.Template.Type)
                    && !breeding.BreedingSlots.Any(slot => slot.Pair?.EnclosureId == home.DataProvider.Data.Id)),
        ];
        RefreshFilter(keepPage: returns);
    }

    /// <summary>Those for which the park has animals.</summary>
    private IEnumerable<EnclosureType> AllowedTypes()
    {
        // Stays null if the park has no animal category or that one has no subcategories.
        var sold = instances.Current.ParkManager.ParkTemplate.MainCategories
            .FirstOrDefault(static main => main.Category == ShopCategory.Animal)?.SubCategories?.Select(static category => $"{category}");
        // Null is not false, so without such a list every type is allowed. Otherwise a type needs
        // a subcategory whose name is exactly its own.
        return Enum.GetValues<EnclosureType>().Where(type => sold?.Contains($"{type}") != false);
    }

    private void RefreshFilter(bool keepPage)
    {
        var wanted = types[EnclosureTypeDropdown.Chosen].EnclosureType;
        var listed = enclosures.FindAll(home => wanted is null || home.Template.Type == wanted);
        // Where the check gives the same result, the ids decide, compared as text and in
        // descending order: 9 would come before 10. The order thus stays the same from one refresh
        // to the next.
        EnclosureListConfig.Show(
            listed.OrderByDescending(home => breeding.ValidationHelper.IsBreedingPossible(home.DataProvider))
                .ThenByDescending(static home => $"{home.Template.Id}", StringComparer.Ordinal),
            static (EnclosureBreedingSelectionViewModel card, EnclosureContainerModule home) => card.Enclosure = home,
            static card => card.Enclosure = null, keepPage);
        // An empty list changes the text but not the type of the hint.
        Hint.Config = new(HintType, Loca.Get(listed is [] ? "breeding_enclosure_selection_window_empty" : HintType));
        Hint.Refresh();
    }
}
