/*
 * Fills one popup for two uses: the celebration of a level just reached, and the preview of one
 * still to come. ProcessData picks the texts by the Preview flag, then fills the rewards and the
 * shop items of the level, each either in a plain list or on swipe pages. Nothing is granted here,
 * since LevelUpCommand has run the actions before the popup is asked for. Closing only lets the
 * icons fly.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Levels;

/// <summary>Celebrates a new level, or tells of the next one: its rewards, and what it brings into the shop.</summary>
public sealed class LevelUpNotification : AbstractNotification<LevelUpNotificationData>
{
    public Text LevelUpMessage = null!, UnlocksMessage = null!;
    public SceneObject LevelUpEffect = null!, Unlocks = null!;

    /// <summary>A few stand in the middle of a plain list, many on pages.</summary>
    public ListConfig ActionListConfig = null!, UnlockedListConfig = null!;
    public SwipeListConfig ActionSwipeConfig = null!, UnlockedConfig = null!;
    public SwipeListPager ActionPager = null!, UnlockedPager = null!;

    /// <summary>The player has had the rewards since he reached the level; now he sees where they went.</summary>
    [Operation]
    public override void Close()
    {
        // Without this, a second call would let the rewards fly off again.
        if (!IsOpen) return;
        base.Close();
        // After a preview nothing flies, for the player has received nothing yet. Otherwise only
        // actions that can be shown and are supported take part.
        if (!Data.Preview) Data.NewLevel.Actions.OfType<IVisualizableAction>().Where(static reward => reward.IsSupported).FlyOff();
    }

    protected override void ProcessData(LevelUpNotificationData data)
    {
        var level = $"{data.NewLevel.Level}";
        Frame.Title = Loca.Get(data.Preview ? "new_level_preview_text" : "new_level_text", "level", level);
        LevelUpMessage.Content = data.Preview
            ? Loca.Get("new_level_preview_message", "level", level, "xp", StringUtils.FormatNumber(data.MissingXP))
            : Loca.Get("new_level_message");
        UnlocksMessage.Content = Loca.Get(data.Preview ? "levelup_unlocks_text" : "levelup_current_unlocks_text");
        LevelUpEffect.ActiveSelf = !data.Preview;
        ShowRewards(data.NewLevel);
        ShowUnlocks(data.NewLevel.Level);
    }

    private void ShowRewards(VOLevelTemplate level)
    {
        var rewards = level.Actions.AsRewards(level.Level);
        // A full page still fits the plain list: with 4 to a page, 4 rewards stay there and 5 go
        // on pages.
        var paged = rewards.Count > ActionSwipeConfig.ItemsPerPage;
        Choose(paged, ActionListConfig, ActionSwipeConfig, ActionPager);
        if (paged) ActionSwipeConfig.Show(rewards, static (ActionViewModel cell, IVisualizableAction reward) => cell.Action = reward);
        else ActionListConfig.ShowRewards(level.Actions, level.Level);
    }

    private void ShowUnlocks(int level)
    {
        // Only what begins at exactly this level counts, not what was open before. Products
        // without a category, out of season or from the guild's category are left out.
        var items = Services.GetService<IShopManager>().GetItems().Where(item =>
            item is ProductShopInfo { Categories.Count: > 0, IsInSeason: true } && item.MinLevel == level
            && !item.Categories.Contains(ShopCategory.Guild)).ToList();
        // Here a full page already counts as many: with 4 to a page, 3 items stand in the plain
        // list and 4 go on pages.
        var paged = items.Count >= UnlockedConfig.ItemsPerPage;
        Unlocks.ActiveSelf = items.Count > 0;
        Choose(paged, UnlockedListConfig, UnlockedConfig, UnlockedPager);
        if (paged) UnlockedConfig.Show<IShopItem, LevelUpItemViewModel>(items, Fill);
        else UnlockedListConfig.Show<IShopItem, LevelUpItemViewModel>(items, Fill);

        void Fill(LevelUpItemViewModel cell, IShopItem item) => cell.SetData(item, level);
    }

    /// <summary>
    /// The plain list and the pages take turns, and the pager goes with the pages. Both states are
    /// set each time, so nothing stays visible from an earlier showing.
    /// </summary>
    private static void Choose(bool paged, ListConfig plain, SwipeListConfig pages, SwipeListPager pager) =>
        (plain.Object.ActiveSelf, pages.Object.ActiveSelf, pager.Object.ActiveSelf) = (!paged, paged, paged);
}
