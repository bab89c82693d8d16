using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>The rank that the player has reached in his guild.</summary>
public class GuildMemberLevelUpNotificationData() : StandardNotificationData(false)
{
    public required int Level { get; init; }

    public override bool Equals(INotificationData other) => other is GuildMemberLevelUpNotificationData that && that.Level == Level;
}
