/*
 * Turns a category into a tab with a name and an icon. A click calls TipWindow.ShowCategoryTips by
 * name and hands over this view, from which the window reads the Category.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Guidance.Tips;

/// <summary>A category in the <see cref="TipWindow"/>, on the tab of its object.</summary>
public class TipCategoryViewModel : Component
{
    public TipCategory Category { get; private set; } = TipCategory.None;

    /// <summary>
    /// The key uses the member's name in lower case: PremiumAccount gives
    /// tip_category_premiumaccount_name, so a renamed member needs a renamed text.
    /// </summary>
    public static string NameOf(TipCategory category) => Loca.Get($"tip_category_{$"{category}".ToLowerInvariant()}_name");

    public void Show(TipCategory category, bool open)
    {
        Category = category;
        var tab = Object.Find<Category>()!;
        (tab.Label, tab.Icon) = (NameOf(category), IconUtils.GetIcon(Icons.GetIconForTipCategory(category))?.Name ?? "");
        tab.Set(open);
    }

    [Operation]
    public void OnClick() => Object.Call(nameof(TipWindow.ShowCategoryTips), this);
}
