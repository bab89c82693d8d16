using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.RewardCalendar;

/// <summary>The gifts of a month, in their order.</summary>
public sealed record VORewardCalendarMonth(
    [property: JsonProperty("_id")] string Id, EpochTime StartDate, EpochTime EndDate, IReadOnlyList<IAction> Rewards);
