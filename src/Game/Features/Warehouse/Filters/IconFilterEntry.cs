/*
 * Keeps a button's on and off state and reports switches through two events, leaving the filtering
 * itself to whoever listens.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Features.Warehouse.Filters;

/// <summary>A button with an icon that takes a category into any list's filter, and out again.</summary>
public class IconFilterEntry : ViewModelBehavior
{
    private IconFilterEntryConfig? config;

    public Image Image = null!;

    public event Action<IconFilterEntry>? OnAddCategoryToFilter, OnRemoveCategoryFromFilter;

    public string Category => config?.Category ?? "";

    public bool On { get; private set; }

    public void SetConfig(IconFilterEntryConfig entry)
    {
        config = entry;
        Object.Find<TextToolTipTrigger>()?.Text = entry.ToolTip;
        // Repaints in the state the button already had, since the sprites come from the new entry;
        // no event is raised.
        Show(On);
    }

    [Operation]
    public void Toggle()
    {
        if (On) RemoveCategoryFromFilter();
        else AddCategoryToFilter();
    }

    public void AddCategoryToFilter()
    {
        // State and look change before the event, so listeners already read the new value of On.
        // Calling this on a button that is on raises the event again.
        Show(true);
        OnAddCategoryToFilter?.Invoke(this);
    }

    public void RemoveCategoryFromFilter()
    {
        Show(false);
        OnRemoveCategoryFromFilter?.Invoke(this);
    }

    private void Show(bool on)
    {
        (On, Image.Sprite) = (on, on ? config?.IconActive : config?.IconDisabled);
        Object.Find<Card>()?.Chosen = on;
    }
}
