namespace Halvorn.Fennic.Social.Friends.Visitors;

/// <summary>Lets friends walk in the player's park.</summary>
public class FriendVisitorManager
{
    public void Initalize() { }

    public void DeInitialize() { }
}
