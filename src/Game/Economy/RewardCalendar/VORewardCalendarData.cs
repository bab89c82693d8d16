using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.RewardCalendar;

/// <summary>How far the player is in the calendar.</summary>
public sealed class VORewardCalendarData
{
    [JsonProperty("month_id")]
    public string MonthId { get; set; } = "";

    /// <summary>Gifts that he has taken this month.</summary>
    [JsonProperty("collected")]
    public int Collected { get; set; }

    /// <summary>Today's is still there.</summary>
    [JsonProperty("reward_collectible")]
    public bool RewardCollectible { get; set; }
}
