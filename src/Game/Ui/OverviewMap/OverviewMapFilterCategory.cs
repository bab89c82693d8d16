using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>
/// Stands for a group of markers: as the button that shows and hides them, and as what holds them on the map. The button can be used while
/// they are shown; a click on it in vain brings them back.
/// </summary>
public class OverviewMapFilterCategory : ViewModelBehavior
{
    public FilterCategories Filter { get; set; }

    /// <summary>None on the map.</summary>
    public IconButton? Button { get => field ??= Object.Find<IconButton>(); set; }

    private OverviewMapFilter? FilterVM => Object.FindAbove<OverviewMapFilter>();

    public void SetIcon(ShopCategory category) => Button?.Icon = IconUtils.GetIcon(ShopCategoryUtil.GetIconName(category))?.Name ?? "";

    [Operation]
    public void OnActiveClick()
    {
        Button?.Interactable = false;
        FilterVM?.DeactivateFilter(Filter);
    }

    [Operation]
    public void OnDisabledClick()
    {
        Button?.Interactable = true;
        FilterVM?.ActivateFilter(Filter);
    }
}
