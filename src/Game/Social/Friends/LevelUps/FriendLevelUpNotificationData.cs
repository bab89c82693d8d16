using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Friends.LevelUps;

/// <summary>Its text says who are better friends now.</summary>
public sealed class FriendLevelUpNotificationData : BaseNotificationData
{
    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
