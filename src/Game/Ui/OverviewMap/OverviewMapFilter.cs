/*
 * Keeps the set of marker groups that are shown and passes it to the map's overlay after each
 * change. Init creates one button for each animal category of the park's template; a click on a
 * button comes back through ActivateFilter or DeactivateFilter, while the operations for all
 * groups also switch the buttons themselves. The component has to lie below an
 * OverviewMapComponent, because Apply looks for the overlay there.
 */
using System.Collections;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>Lets the player choose which markers he sees on the map of his park.</summary>
public sealed class OverviewMapFilter : ViewModelBehavior
{
    /// <summary>
    /// Its length is the measure for whether everything is shown.
    /// </summary>
    private static readonly FilterCategories[] All = Enum.GetValues<FilterCategories>();

    private readonly HashSet<FilterCategories> activeFilter = [.. All];
    private bool filterLoaded;

    /// <summary>All buttons lie below it.</summary>
    public SceneObject FilterNode = null!;

    /// <summary>Holds those of the park's own kinds of enclosures.</summary>
    public SceneObject FilterParent = null!;

    public Button ToggleAllButton = null!;
    public Template FilterButton = null!;

    public IReadOnlySet<FilterCategories> ActiveFilter => activeFilter;

    private IEnumerable<OverviewMapFilterCategory> Buttons => FilterNode.FindAllBelow<OverviewMapFilterCategory>(hidden: true);

    /// <summary>
    /// Savanna is mapped by hand because the two enums spell it differently. Other categories are
    /// matched by name, but only to values that come after Extensions, so the order of
    /// FilterCategories matters here; whatever finds no match falls to Grass.
    /// </summary>
    public static FilterCategories GetMapFilterForShopCategory(ShopCategory category) => category switch
    {
        ShopCategory.Savanna => FilterCategories.Savanne,
        _ => Enum.TryParse<FilterCategories>($"{category}", out var same) && same > FilterCategories.Extensions ? same : FilterCategories.Grass,
    };

    /// <summary>The group to which enclosures of this kind belong; none for those that can't be hidden.</summary>
    public static FilterCategories? GroupOf(EnclosureType type) =>
        type <= EnclosureType.Water ? GetMapFilterForShopCategory(ShopCategoryUtil.GetCategory(type)) : null;

    public void ActivateFilter(FilterCategories category)
    {
        activeFilter.Add(category);
        Apply();
    }

    public void DeactivateFilter(FilterCategories category)
    {
        activeFilter.Remove(category);
        Apply();
    }

    [Operation]
    public void ActivateAllFilter() => SetAll(true);

    [Operation]
    public void DeactivateAllFilter() => SetAll(false);

    protected override void Init()
    {
        base.Init();
        // The flag keeps a further Init from creating the buttons a second time.
        if (!filterLoaded) LoadFilter();
        CheckToggleAllButton();
    }

    private void SetAll(bool shown)
    {
        activeFilter.Clear();
        if (shown) activeFilter.UnionWith(All);
        // A button changes its own state only when it is clicked itself, so a change of all groups
        // has to set it from here.
        foreach (var button in Buttons) button.Button?.Interactable = shown;
        Apply();
    }

    private void Apply()
    {
        Object.FindAbove<OverviewMapComponent>()!.Overlay.ApplyFilter(activeFilter);
        CheckToggleAllButton();
    }

    private void CheckToggleAllButton()
    {
        if (activeFilter.Count == All.Length) ToggleAllButton.Interactable = false;
        else StartRoutine(Offer());

        // The set may change again before the frame ends, so the count is compared anew after the
        // wait. If a group is hidden and all are shown again in the same frame, the button stays
        // off.
        IEnumerator Offer()
        {
            yield return Wait.EndOfFrame;
            ToggleAllButton.Interactable = activeFilter.Count < All.Length;
        }
    }

    private void LoadFilter()
    {
        filterLoaded = true;
        var categories = Services.GetService<IInstanceManager>().Current.ParkManager.ParkTemplate.MainCategories;
        // A template without an animal category gives an empty list and thus no buttons.
        foreach (var category in categories.FirstOrDefault(static main => main.Category == ShopCategory.Animal)?.SubCategories ?? [])
        {
            var button = FilterButton.Create(FilterParent).Find<OverviewMapFilterCategory>()!;
            button.Filter = GetMapFilterForShopCategory(category);
            button.SetIcon(category);
        }
    }
}
