/*
 * Shows the rank that was reached and the guild items of the shop that belong to it. The level is
 * part of the title's key and the icon's name, so each rank needs its own of both. Whether items
 * are found decides if Unlocks appears and which message is shown.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>Celebrates the player's new rank in his guild, with what the shop has for it.</summary>
public class GuildMemberLevelUpNotification : AbstractNotification<GuildMemberLevelUpNotificationData>
{
    public Text LevelText = null!, UnlocksMessage = null!;
    public Image RankIcon = null!;
    public SceneObject Unlocks = null!;
    public SwipeListConfig ListConfig = null!;

    protected override void ProcessData(GuildMemberLevelUpNotificationData data)
    {
        LevelText.Content = Frame.Title = Loca.Get($"window_guild_member_detail_rank_{data.Level}_title");
        RankIcon.ShowIcon($"icon_member_rank_{data.Level}");
        // The level must match exactly: at rank 3, an item with a MinLevel of 2 is left out, as it
        // belongs to an earlier rank.
        var items = Services.GetService<IShopManager>().GetItems()
            .Where(item => item.Categories.Contains(ShopCategory.Guild) && item.MinLevel == data.Level).ToList();
        Unlocks.ActiveSelf = items.Count > 0;
        // With no items the key ends in "_none".
        UnlocksMessage.Content = Loca.Get($"popup_guild_member_levelup_text{(items.Count > 0 ? "" : "_none")}");
        ListConfig.Show(items, (LevelUpItemViewModel cell, IShopItem item) => cell.SetData(item, data.Level), static cell => cell.SetData(null, 0));
    }
}
