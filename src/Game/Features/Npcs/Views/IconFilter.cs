/*
 * Keeps the choice among a strip of category entries and reports it to its owner. SetFilters
 * builds the entries and listens to them; an entry that is switched on or off comes back through
 * the two handlers, which update CurrentFilters, redraw the button and raise OnFilterChanged.
 * Unless MultiSelect is set, a new choice first switches off the others.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Warehouse.Filters;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Npcs.Views;

/// <summary>A button that shows what a list is narrowed down to, and unfolds a strip of categories to choose from.</summary>
public class IconFilter : ViewModelBehavior
{
    public Image FilterImage = null!;
    public Card AllButton = null!;

    /// <summary>The strip, and the maker of its entries.</summary>
    public SceneObject FilterContainer = null!;
    public Template Entry = null!;

    /// <summary>Several categories can be chosen together.</summary>
    public bool MultiSelect { get; set; }

    public List<IconFilterEntry> Categories { get; } = [];

    /// <summary>What is chosen, the first one first.</summary>
    public List<string> CurrentFilters { get; } = [];

    /// <summary>
    /// Passes the live CurrentFilters list, so a listener that wants to keep the choice must copy
    /// it.
    /// </summary>
    public event Action<IReadOnlyList<string>>? OnFilterChanged;

    /// <summary>
    /// Replaces the strip and drops the choice without raising OnFilterChanged, so the caller
    /// resets whatever it remembers of the old one.
    /// </summary>
    public void SetFilters(IEnumerable<IconFilterEntryConfig> filters)
    {
        foreach (var old in Categories) old.Object.Destroy();
        Categories.Clear();
        foreach (var filter in filters)
        {
            var entry = Entry.Create(FilterContainer).Find<IconFilterEntry>()!;
            entry.OnAddCategoryToFilter += OnAddCategoryToFilter;
            entry.OnRemoveCategoryFromFilter += OnRemoveCategoryFromFilter;
            entry.SetConfig(filter);
            Categories.Add(entry);
        }
        CurrentFilters.Clear();
        ShowChoice();
    }

    [Operation]
    public void ToggleUI() => FilterContainer.ActiveSelf = !FilterContainer.ActiveSelf;

    [Operation]
    public void ClearFilter()
    {
        foreach (var entry in Categories.Where(static entry => entry.On).ToList()) entry.RemoveCategoryFromFilter();
    }

    private void OnAddCategoryToFilter(IconFilterEntry entry)
    {
        // The others go before the new category is added. Changing from one to another therefore
        // reports an empty choice first and the new one after it.
        if (!MultiSelect)
            foreach (var other in Categories.Where(other => other != entry && other.On).ToList()) other.RemoveCategoryFromFilter();
        CurrentFilters.Add(entry.Category);
        Tell();
    }

    private void OnRemoveCategoryFromFilter(IconFilterEntry entry)
    {
        CurrentFilters.Remove(entry.Category);
        Tell();
    }

    private void Tell()
    {
        ShowChoice();
        OnFilterChanged?.Invoke(CurrentFilters);
    }

    private void ShowChoice()
    {
        AllButton.Chosen = CurrentFilters.Count == 0;
        // The icon is that of the first chosen entry in the strip's order, which with several
        // chosen needn't be the first in CurrentFilters.
        if (Categories.Find(static entry => entry.On) is { } chosen) FilterImage.Sprite = chosen.Image.Sprite;
        else FilterImage.ShowIcon("filter");
    }
}
