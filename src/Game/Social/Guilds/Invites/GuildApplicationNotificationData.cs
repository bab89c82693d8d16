using Halvorn.Fennic.Social.Guilds.Search;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Guilds.Invites;

/// <summary>The guild that the player wants to write to.</summary>
public class GuildApplicationNotificationData : BaseNotificationData
{
    public required GuildInfoResult Guild { get; init; }
    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
