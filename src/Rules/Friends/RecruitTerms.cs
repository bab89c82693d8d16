namespace Halvorn.Fennic.Rules.Friends;

/// <summary>Who counts as brought into the game by another player, and what that other one gets for it.</summary>
public static class RecruitTerms
{
    /// <summary>How somebody came to the game who was recruited.</summary>
    public const string Referrer = "recruitedplayer";

    /// <summary>The game constant that says which level a newcomer has to reach before he counts.</summary>
    public const string LevelKey = "recruit_level";

    /// <summary>Only who has just begun can be recruited, and only once.</summary>
    /// <param name="xp">The player's experience.</param>
    /// <param name="hasRecruitData">He was recruited already, or has recruited somebody.</param>
    public static bool IsNewcomer(long xp, bool hasRecruitData) => xp == 0 && !hasRecruitData;

    /// <summary>The name under which a reward is noted once it has been claimed.</summary>
    public static string RewardId(int requiredPoints) => $"reward_{requiredPoints}";

    public static bool MayClaim(int points, int requiredPoints, IEnumerable<string> claimed) =>
        points >= requiredPoints && !claimed.Contains(RewardId(requiredPoints));
}
