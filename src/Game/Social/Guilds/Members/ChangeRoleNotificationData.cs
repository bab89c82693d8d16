using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>Whose role may be changed.</summary>
public class ChangeRoleNotificationData() : StandardNotificationData(false)
{
    public required IGuildMember Member { get; init; }
}
