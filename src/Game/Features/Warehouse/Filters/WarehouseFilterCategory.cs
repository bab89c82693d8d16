/*
 * Sends itself along with an add or remove command, by method name through Object.Call, and
 * doesn't change its own mark. The mark comes back through On when the group is refreshed from the
 * window's set.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Warehouse.Filters;

/// <summary>The button of one category in the warehouse's filters.</summary>
public sealed class WarehouseFilterCategory : ViewModelBehavior, ITextToolTipProvider
{
    public Image Image = null!;

    /// <summary>
    /// The main category of the group; the secondary one supplies the icon and the tooltip's title.
    /// </summary>
    public ShopCategory PrimaryCategory { get; set; }
    public ShopCategory SecondaryCategory { get; set; }

    /// <summary>The list is narrowed down to it.</summary>
    public bool On { get => Object.Find<Card>()!.Chosen; set => Object.Find<Card>()!.Chosen = value; }

    public string ToolTipTitle => ShopCategoryUtil.GetTranslation(SecondaryCategory);
    public string ToolTipText => "";

    public void SetIcon(ShopCategory category) => Image.ShowIcon(ShopCategoryUtil.GetIconName(category));

    [Operation]
    public void Toggle()
    {
        if (On) RemoveCategoryFromFilter();
        else AddCategoryToFilter();
    }

    /// <summary>
    /// Hands over the button and not its category, because the window's set is compared by buttons.
    /// </summary>
    public void AddCategoryToFilter() => Object.Call(nameof(WarehouseWindow.AddCategory), this);

    public void RemoveCategoryFromFilter() => Object.Call(nameof(WarehouseWindow.RemoveCategory), this);
}
