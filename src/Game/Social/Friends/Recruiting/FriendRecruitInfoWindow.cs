using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Friends.Recruiting;

/// <summary>The popup that explains how the player brings others into the game.</summary>
public sealed class FriendRecruitInfoWindow : AbstractNotification<FriendRecruitInfoWindowData>;
