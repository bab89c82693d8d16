/*
 * Lists the member window and the popups about members and levels as steps for the screenshot
 * catalogue, each popup with a function that builds its data.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>Shows the windows and popups about a guild's members for their pictures.</summary>
internal sealed class GuildMemberScreenshots : ScreenshotCatalogue
{
    /// <summary>
    /// The role popup shows the player's own entry, read when its function runs, so he must be in a
    /// guild by then. The level popups use fixed sample data and need none.
    /// </summary>
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(GuildMemberWindow)),
        Popup<ChangeGuildMemberRoleNotification>(
            static () => new ChangeRoleNotificationData
            {
                Title = Loca.Get("guild_popup_edit_member_title"), Member = ServiceLocator.GetService<IGuildManager>().UserMember!,
            }),
        Popup<GuildLevelUpNotification>(static () => new GuildLevelUpNotificationData { Id = "sample", Level = 2 }, "alert_button_great"),
        Popup<GuildMemberLevelUpNotification>(static () => new GuildMemberLevelUpNotificationData { Level = 2 }, "alert_button_great"),
    ];
}
