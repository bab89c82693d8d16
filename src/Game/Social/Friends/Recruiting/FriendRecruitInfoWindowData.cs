using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Friends.Recruiting;

/// <summary>The popup brings its own words.</summary>
public sealed class FriendRecruitInfoWindowData() : StandardNotificationData(true);
