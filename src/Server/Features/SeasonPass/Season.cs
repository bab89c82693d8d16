using Halvorn.Fennic.Rules.SeasonPass;

namespace Halvorn.Fennic.Server.Features.SeasonPass;

/// <summary>
/// The season in which a player takes part. It stays until he begins the next one, so that nothing is lost to who comes late.
/// </summary>
[Document("Season")]
internal sealed class Season
{
    /// <summary>Empty before his first one.</summary>
    public string Id { get; set; } = "";

    public long Xp { get; set; }

    /// <summary>The rows of rewards that he has bought.</summary>
    public HashSet<SeasonPassType> Tiers { get; set; } = [];

    public HashSet<Claim> Claimed { get; set; } = [];

    /// <summary>When the answers of the quiz were given that count in its present period.</summary>
    public List<DateTimeOffset> Answers { get; set; } = [];

    internal sealed record Claim(SeasonPassType Tier, int Level);
}
