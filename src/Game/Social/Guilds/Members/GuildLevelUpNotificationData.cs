using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Popups.Backend;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>The level that the player's guild has reached.</summary>
public class GuildLevelUpNotificationData : BackendNotificationData
{
    public required int Level { get; init; }

    public override PopupFlag DefaultPopupsFlags => AdditionalFlags;
}
