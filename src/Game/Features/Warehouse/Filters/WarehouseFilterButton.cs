/*
 * Shows one main category and its sub-category buttons. Build creates the buttons, and Refresh
 * marks them from the chosen set. Clicks on the header or the All button go out by method name
 * through Object.Call, with this group as argument.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Warehouse.Filters;

/// <summary>One group of the warehouse's filters: a header that counts what is chosen, and unfolds the buttons of its categories.</summary>
public sealed class WarehouseFilterButton : ViewModelBehavior
{
    private readonly List<WarehouseFilterCategory> categories = [];

    public Category Header = null!;
    public SceneObject FilterUi = null!;
    public Card AllButton = null!;
    public Template CategoryButton = null!;

    public ShopCategory Category { get; private set; }

    public IReadOnlyList<WarehouseFilterCategory> Categories => categories;

    public void Build(ShopCategory main, IEnumerable<ShopCategory> subCategories)
    {
        (Category, Header.Label) = (main, ShopCategoryUtil.GetTranslation(main));
        Header.Icon = IconUtils.GetIcon(ShopCategoryUtil.GetIconName(main))?.Name ?? "";
        foreach (var sub in subCategories)
        {
            var button = CategoryButton.Create(AllButton.Object.Parent!).Find<WarehouseFilterCategory>()!;
            (button.PrimaryCategory, button.SecondaryCategory) = (main, sub);
            button.SetIcon(sub);
            categories.Add(button);
        }
    }

    public void Refresh(IReadOnlySet<WarehouseFilterCategory> chosen)
    {
        // The set can hold buttons of other groups too, so the count below is taken from this
        // group's own buttons.
        foreach (var category in categories) category.On = chosen.Contains(category);
        // With 2 of 5 chosen the header says "2" and the All button stays off; at 5 of 5 it goes
        // on, and at 0 the header's count is removed.
        var count = categories.Count(static category => category.On);
        (Header.News, AllButton.Chosen) = (count > 0 ? $"{count}" : null, count == categories.Count);
    }

    [Operation]
    public void ToggleFilterUI()
    {
        // Passing itself keeps this group out of the folding; otherwise the next line would find
        // it closed and open it again.
        Object.Call(nameof(WarehouseFilter.CloseAllFilterUiButThis), this);
        Unfold(!FilterUi.ActiveSelf);
    }

    public void ToggleOff() => Unfold(false);

    /// <summary>Chooses the whole group, or nothing of it if that was chosen.</summary>
    [Operation]
    public void ToggleAll() => Object.Call(AllButton.Chosen ? nameof(WarehouseFilter.RemoveGroup) : nameof(WarehouseFilter.AddGroup), this);

    private void Unfold(bool open)
    {
        FilterUi.ActiveSelf = open;
        Header.Set(open);
    }
}
