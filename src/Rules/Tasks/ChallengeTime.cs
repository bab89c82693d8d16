namespace Halvorn.Fennic.Rules.Tasks;

/// <summary>More time for a challenge, as it is sold.</summary>
public static class ChallengeTime
{
    public const int Seconds = 8 * 3600;

    /// <summary>The game constant that says how many diamonds it costs.</summary>
    public const string Price = "challenge_extension_price";
}
