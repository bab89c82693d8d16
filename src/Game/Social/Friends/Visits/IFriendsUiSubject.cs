using Halvorn.Fennic.Games.Minigames;

namespace Halvorn.Fennic.Social.Friends.Visits;

/// <summary>The player is in a friend's park, and plays a little game there that helps him.</summary>
public interface IFriendsUiSubject
{
    /// <summary>The player leaves.</summary>
    event FriendVisitReturn? OnReturn;

    /// <summary>A job of the game is done, not always the last one.</summary>
    event FriendVisitReturn? OnJobDone;

    /// <summary>The server has been told that the player helps here.</summary>
    bool CmdSend { get; set; }

    /// <summary>All jobs are done.</summary>
    bool JobDone { get; }

    IFriend Friend { get; }

    /// <summary>Who ends the friendship during the visit can still be helped for a day.</summary>
    bool HelpCounts { get; }

    /// <summary>The player has paid for what was left to do.</summary>
    bool PayedJobsDone { get; set; }

    /// <summary>None until the park is there, or if it has room for no game.</summary>
    IMinigame? ActiveMinigame { get; }

    void GoBack();

    /// <inheritdoc cref="IFriendsManager.DebugSpawnVisitor"/>
    void DebugSpawnVisitor(int count);
}
