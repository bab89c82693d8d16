namespace Halvorn.Fennic.Rules.Friends;

/// <summary>What two players who know each other may do, and what comes of it.</summary>
public static class Friendship
{
    /// <summary>In characters.</summary>
    public const int LongestMessage = 256;

    /// <summary>What players tell each other, so that they find each other.</summary>
    public const int SupportIdLength = 6;

    /// <summary>Prices of <see cref="HelpXp">helping</see> without going there, and of one more place for a friend.</summary>
    public const string HelpPrice = "complete_friend_jobs", HelpAllPrice = "complete_all_friend_jobs", PlacePrice = "extend_max_friends";

    /// <summary>The pack of cards for helping, and the constant that says how many friend points it takes.</summary>
    public const string Pack = "booster_friend", PackPrice = "friend_booster_price";

    /// <summary>So long the place of a friend who was removed stays taken.</summary>
    public const int SecondsUntilFree = SecondsOfDay;

    private const int SecondsOfDay = 86400;

    /// <summary>How the friendship stands for the first of the two.</summary>
    public static FriendState StateOf(FriendState own, FriendState friend) => (own, friend) switch
    {
        (FriendState.Accepted, FriendState.Accepted) => FriendState.Accepted,
        (FriendState.Deleted, _) or (_, FriendState.Deleted) => FriendState.Deleted,
        (FriendState.Invite, _) => FriendState.FriendInvited,
        (_, FriendState.Invite) => FriendState.UserInvited,
        _ => FriendState.Deleted,
    };

    /// <summary>Whoever asks for the player's friendship takes none of his places yet.</summary>
    public static bool TakesPlace(FriendState state) => state != FriendState.FriendInvited;

    /// <param name="states">How everybody stands to the player whom he knows.</param>
    /// <param name="places">All that he has.</param>
    public static int FreePlaces(IEnumerable<FriendState> states, int places) => Math.Max(0, places - states.Count(TakesPlace));

    /// <summary>Friends help each other once a day, and the day is the same for both, wherever they live.</summary>
    /// <param name="helped">Unix seconds, as the other one.</param>
    /// <param name="now">When it is asked.</param>
    public static bool HasHelpedToday(long? helped, long now) => helped / SecondsOfDay == now / SecondsOfDay;

    /// <summary>The experience for helping one friend.</summary>
    /// <param name="level">Of the player who helps.</param>
    /// <param name="constants">The game's numbers by their names.</param>
    public static int HelpXp(int level, Func<string, double> constants) =>
        (int)MathF.Floor((float)constants("friend_help_xp_base") + (float)constants("friend_help_xp_increase") * (level - 1));

    /// <summary>What help adds to the friendship itself.</summary>
    public static int Growth(Func<string, double> constants) => (int)constants("friendship_help_xp");

    public static int LevelOf(int xp) => (int)(MathF.Sqrt(xp) / 10);

    /// <summary>Where a level of the friendship begins.</summary>
    public static int XpOf(int level) => (int)MathF.Pow(10 * level, 2);
}
