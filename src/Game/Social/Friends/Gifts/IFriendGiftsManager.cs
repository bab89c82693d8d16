using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Friends.Gifts;

/// <summary>Knows what friends have sent the player.</summary>
public interface IFriendGiftsManager
{
    int NumberOfPendingGifts { get; }

    /// <summary>The popup in which he takes them.</summary>
    NotificationConfig GetCollectNotificationConfig();
}
