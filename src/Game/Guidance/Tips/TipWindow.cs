/*
 * Lets the player open a category, choose a tip from its list and read it in the same window.
 * ShowPage switches between the categories, the image tip and the text tip, of which just one is
 * visible. Open redraws the tabs and the list for a category, while ShowTip fills the page that
 * fits the tip's type. Clicks on tabs and rows arrive by method name through Object.Call, and a
 * window action with a tip's id leads straight to ShowTip.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Guidance.Tips;

/// <summary>Lists the tips by their categories, and shows the one that the player chooses.</summary>
public class TipWindow : BaseWindow<TipWindowAction>
{
    /// <summary>
    /// Null while no category is open.
    /// </summary>
    private TipCategory? active;

    public SceneObject CategoryRoot = null!, TextTipRoot = null!, Hint = null!;
    public TipPopUp ImageTipRoot = null!;
    public SwipeListConfig TipCategories = null!, TextTipConfig = null!;
    public ListConfig Tips = null!;
    public Text TextTipTitle = null!, ActiveTipCategoryTitle = null!;
    public SceneObject BackButton = null!;

    private ITipManager Manager => Services.GetService<ITipManager>();

    /// <summary>
    /// A tip without a Time gives null, which is not false, so it is listed; only a time that isn't
    /// past yet holds a tip back. OnWindowActionChanged asks GetTip instead and so can open a tip
    /// that isn't listed.
    /// </summary>
    private IEnumerable<ITip> Listed =>
        Manager.GetTips().Where(static tip => tip.Category != TipCategory.None && tip.Time?.isPast() != false);

    /// <summary>A click on the category that is open closes it.</summary>
    [Operation]
    public void ShowCategoryTips(TipCategoryViewModel clicked) => Open(clicked.Category == active ? null : clicked.Category);

    [Operation]
    public void ShowTip(ITip tip)
    {
        ShowPage(tip.Type);
        if (tip.Type == TipType.Image) ImageTipRoot.Show(tip);
        else
        {
            TextTipTitle.Content = tip.Name;
            TextTipConfig.Show(tip.Steps, static (Text slot, VOTipStep step) => slot.Content = step.Description);
        }
    }

    /// <summary>From a tip it only leads back to the categories.</summary>
    public override void OnCloseClicked()
    {
        if (CategoryRoot.ActiveSelf) base.OnCloseClicked();
        else ShowPage(null);
    }

    protected override void Init()
    {
        base.Init();
        // The categories come first and the action last: the other way round, ShowPage(null) would
        // hide the tip that the action has just opened.
        ShowPage(null);
        Open(null);
        OnWindowActionChanged();
    }

    protected override void OnWindowActionChanged()
    {
        if (WindowAction is not { TipId: var id }) return;
        if (Manager.GetTip(id) is { } tip) ShowTip(tip);
        else Log.Missing($"There is no tip \"{id}\".");
    }

    /// <param name="type">None for the categories.</param>
    private void ShowPage(TipType? type)
    {
        (CategoryRoot.ActiveSelf, BackButton.ActiveSelf) = (type is null, type is not null);
        (ImageTipRoot.Object.ActiveSelf, TextTipRoot.ActiveSelf) = (type == TipType.Image, type == TipType.Text);
    }

    private void Open(TipCategory? category)
    {
        active = category;
        Hint.ActiveSelf = category is null;
        ActiveTipCategoryTitle.Content = category is { } open ? TipCategoryViewModel.NameOf(open) : "";
        // The tabs come from the listed tips, so a category without any has no tab.
        TipCategories.Show(
            Listed.Select(static tip => tip.Category).Distinct().Order(),
            (TipCategoryViewModel view, TipCategory shown) => view.Show(shown, shown == active), keepPage: true);
        // With null no tip's category is equal, so the list is empty and the hint stands alone.
        Tips.Show(Listed.Where(tip => tip.Category == category), static (TipSelectionViewModel view, ITip tip) => view.Tip = tip);
    }
}
