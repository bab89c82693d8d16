using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.RewardCalendar;

/// <summary>The calendars of this time.</summary>
public sealed class GetRewardCalendarTemplatesResponse
{
    [JsonProperty("months")]
    public IReadOnlyList<VORewardCalendarMonth> Months { get; set; } = [];
}
