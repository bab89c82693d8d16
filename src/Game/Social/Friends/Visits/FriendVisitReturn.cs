namespace Halvorn.Fennic.Social.Friends.Visits;

/// <summary>Something has happened on a visit.</summary>
public delegate void FriendVisitReturn(IFriendsUiSubject subject);
