using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.SeasonPass;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>How far the player is in the season in which he takes part.</summary>
public sealed class VOSeasonPassUserData
{
    /// <summary>Empty before his first season.</summary>
    public string SeasonPassId { get; set; } = "";

    /// <summary>The end of the season.</summary>
    [JsonProperty("expires_standard")] public EpochTime ExpireStandard { get; set; } = new(0L);

    /// <summary>The same for a row that he has bought, and otherwise the beginning of time.</summary>
    [JsonProperty("expires_premium")] public EpochTime ExpirePremium { get; set; } = new(0L);

    /// <inheritdoc cref="ExpirePremium"/>
    [JsonProperty("expires_vip")] public EpochTime ExpireVip { get; set; } = new(0L);

    [JsonProperty("season_xp")] public long SeasonPassXp { get; set; }
    public int CurrentLevel { get; set; }

    /// <summary>When answers in the quiz were rewarded.</summary>
    public List<EpochTime> QuestionsAnswered { get; set; } = [];

    public List<ClaimedSeasonpassRewards> RewardsClaimed { get; set; } = [];

    /// <summary>He has the row, or had it until the season ended.</summary>
    public bool Owns(SeasonPassType tier) => SeasonPassId != "" && tier switch
    {
        SeasonPassType.Premium => ExpirePremium == ExpireStandard,
        SeasonPassType.Vip => ExpireVip == ExpireStandard,
        _ => true,
    };

    /// <summary>He has bought the row.</summary>
    public void Open(SeasonPassType tier)
    {
        if (tier == SeasonPassType.Premium) ExpirePremium = ExpireStandard;
        else if (tier == SeasonPassType.Vip) ExpireVip = ExpireStandard;
    }
}
