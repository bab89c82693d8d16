/*
 * Turns the shop's category tree into groups of filter buttons and passes their commands on to the
 * window, which owns the chosen set. Build makes the groups, and Refresh paints them from that
 * set. Window must be assigned before Refresh or a command runs.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Features.Warehouse.Filters;

/// <summary>Narrows the warehouse's list down to categories of the shop. The window holds what is chosen; the buttons show it.</summary>
public sealed class WarehouseFilter : ViewModelBehavior
{
    /// <summary>
    /// Groups are created in this order, and a main category that isn't listed here gets none.
    /// </summary>
    private static readonly ShopCategory[] Mains =
        [ShopCategory.Animal, ShopCategory.Enclosure, ShopCategory.Building, ShopCategory.Decoration];

    private readonly List<WarehouseFilterButton> filterButtons = [];
    private IReadOnlyList<ShopCategoryHierarchy>? mainCategories;

    public SceneObject Groups = null!;
    public Template Group = null!;
    public Button ClearButton = null!;

    public WarehouseWindow Window { get; set; } = null!;

    public IReadOnlyList<WarehouseFilterButton> FilterButtons => filterButtons;

    /// <summary>Makes the buttons for the categories of a park, unless it has them.</summary>
    /// <returns>They are new ones.</returns>
    public bool Build(IReadOnlyList<ShopCategoryHierarchy> hierarchy)
    {
        // Compares references, not contents: another list with equal entries rebuilds the buttons,
        // while one altered in place does not.
        if (hierarchy == mainCategories) return false;
        mainCategories = hierarchy;
        // Destroyed before the list is cleared, as the list is what leads to the scene objects.
        foreach (var group in filterButtons) group.Object.Destroy();
        filterButtons.Clear();
        foreach (var main in Mains)
        {
            // A main category that is missing from the tree or has nothing to filter by gets no
            // group.
            if (CategoriesOf(main, hierarchy) is not { Count: > 0 } categories) continue;
            filterButtons.Add(Group.Create(Groups).Find<WarehouseFilterButton>()!);
            filterButtons[^1].Build(main, categories);
        }
        return true;
    }

    public void Refresh()
    {
        foreach (var group in filterButtons) group.Refresh(Window.FilteredCategories);
        ClearButton.Interactable = Window.FiltersActive();
    }

    [Operation]
    public void AddGroup(WarehouseFilterButton group) => Window.AddMultipleCategories(group.Categories);

    [Operation]
    public void RemoveGroup(WarehouseFilterButton group) => Window.RemoveMultipleCategories(group.Categories);

    [Operation]
    public void ClearFilter() => Window.RemoveAllCategories();

    [Operation]
    public void CloseAllFilterUiButThis(WarehouseFilterButton? sender)
    {
        // With null as sender no group is spared, which is how CloseAllFilterUI folds them all.
        foreach (var group in filterButtons)
            if (group != sender) group.ToggleOff();
    }

    public void CloseAllFilterUI() => CloseAllFilterUiButThis(null);

    /// <summary>The categories that a group has buttons for. The guilds' decorations are among the others.</summary>
    public static IReadOnlyList<ShopCategory> CategoriesOf(ShopCategory main, IReadOnlyList<ShopCategoryHierarchy> hierarchy)
    {
        if (hierarchy.FirstOrDefault(node => node.Category == main) is not { } group) return [];
        var own = group.SubCategories ?? [];
        if (main == ShopCategory.Building) return own;
        if (main != ShopCategory.Decoration) return [.. own.Where(static category => category != ShopCategory.Rehab)];

        // Additional pages are replaced by their sub-categories, and Except and Union drop
        // duplicates. With own categories A, B and P, a page P holding C and A, and a guild
        // holding Animal and D, the result is A, B, Event, C, D.
        var pages = group.AdditionalPages ?? [];
        var guild = hierarchy.FirstOrDefault(static node => node.Category == ShopCategory.Guild)?.SubCategories ?? [];
        return
        [
            .. own.Append(ShopCategory.Event).Except(pages.Select(static page => page.Category))
                .Union(pages.SelectMany(static page => page.SubCategories ?? []))
                .Union(guild.Where(static category => category != ShopCategory.Animal)),
        ];
    }
}
