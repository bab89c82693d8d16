namespace Halvorn.Fennic.Rules.Guilds.Donations;

/// <summary>Who has given the most to the guild lately.</summary>
public static class DonationRanking
{
    /// <summary>What was given earlier no longer counts.</summary>
    public static TimeSpan Period { get; } = TimeSpan.FromDays(30);
}
