using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Shop.Browsing;

/// <summary>The tile or tab of a category. A click calls "OnCategoryClicked" above it.</summary>
public class ShopCategoryViewModel : ViewModelBehavior, ITextToolTipProvider, IPressWatcher
{
    private string parkId = "";

    /// <summary>A tile has these; a tab draws picture and name itself.</summary>
    public Image? Icon;
    public Text? Text, Description;

    public ShopItemsNewIndicator? NewIndicator;

    /// <summary>It shows something that belongs to this park, if there is such a picture.</summary>
    public bool UseBigIcon { get; set; } = true;

    public ShopCategoryHierarchy? Button { get; private set; }

    public Switch? Toggle => Object.FindBelow<Switch>(hidden: true);

    public string? ToolTipTitle => Button is null ? null : ShopCategoryUtil.GetTranslation(Button.Category);

    public string? ToolTipText { get; set; }

    /// <param name="button">None hides it.</param>
    /// <param name="park">Whose shop it is. The parks in the open air share their pictures.</param>
    public void SetData(ShopCategoryHierarchy? button, IParkTemplate park)
    {
        (Button, parkId) = (button, park.Type.IsSpecial() ? $"{park.Id}" : "park_main");
        Refresh();
    }

    public virtual void Refresh()
    {
        Object.ActiveSelf = Button is not null;
        if (Button is not { Category: var category }) return;

        var (name, icon) = (ShopCategoryUtil.GetTranslation(category), ShopCategoryUtil.GetIconName(category));
        var big = $"{icon}_{parkId}_big";
        Icon?.ShowIcon(UseBigIcon && IconUtils.HasIcon(big) ? big : icon);
        Text?.Content = name;
        Description?.Content = $"shop_category_{category}_text".ToLowerInvariant() is var key && Loca.Exists(key) ? Loca.Get(key) : "";
        if (Toggle is Category tab) (tab.Label, tab.Icon) = (name, IconUtils.GetIcon(icon)?.Name ?? "");
        else if (Toggle is Tab crumb) crumb.Label = name;

        if (NewIndicator is null) return;
        (NewIndicator.Category, NewIndicator.SubCategory) =
            Button.ParentCategory is { } parent ? (parent, category) : (category, ShopCategory.None);
        NewIndicator.Refresh();
    }

    [Operation]
    public virtual void OnClick()
    {
        if (Button is not null && Toggle?.On != false) Object.Call("OnCategoryClicked", Button);
    }

    void IPressWatcher.OnPointerDown(Gesture gesture) { }

    /// <summary>The first half of a double click may have made another tab of this one. The second isn't meant for that.</summary>
    void IPressWatcher.OnPointerUp(Gesture gesture)
    {
        if (gesture.Clicks > 1) gesture.Clicked = null;
    }

    /// <summary>As if the player had chosen this tab.</summary>
    public void ToggleOn()
    {
        Toggle?.Set(true);
        OnClick();
    }
}
