namespace Halvorn.Fennic.Rules.Guilds.Donations;

/// <summary>A new member waits some days before he may give anything to his guild. Moments are in seconds.</summary>
public static class Probation
{
    /// <summary>The constant with the days.</summary>
    public const string Days = "guild_donation_after_join_days";

    private const int DaySeconds = 24 * 60 * 60;

    public static long EndOf(long joined, double days) => joined + (long)days * DaySeconds;

    /// <param name="joined">When he became a member.</param>
    /// <param name="founded">When there began to be a guild: its founder waits for nothing.</param>
    /// <param name="now">When he wants to give something.</param>
    /// <param name="days">Only whole ones count.</param>
    public static bool IsOver(long joined, long? founded, long now, double days) => joined == founded || now >= EndOf(joined, days);
}
