using Halvorn.Fennic.App.Support;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Economy.PersonalizedOffers;
using Halvorn.Fennic.Economy.RewardCalendar;
using Halvorn.Fennic.Features.Rehab.Offers;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Social.Guilds;
using Newtonsoft.Json;
using Task = Halvorn.Fennic.Progress.Tasks.Task;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>The news that the server has for the player. Each feature reads its part of it.</summary>
public sealed class ParkSimulationResponse
{
    public bool DayChanged { get; set; }

    public VORehabShopOffer? RehabShopOffer { get; set; }

    /// <summary>Of each series of triggers the one whose turn it is, if its time has come; and the beginnings of hunts.</summary>
    public List<string>? DueTriggers { get; set; }

    /// <summary>Each is told once.</summary>
    public List<Task>? DailyTasks { get; set; }

    /// <inheritdoc cref="DailyTasks"/>
    public Task? PremiumAccountTask { get; set; }

    /// <summary>All of the week. They take the place of those of the last one.</summary>
    public List<Task>? SeasonPassTasks { get; set; }

    /// <summary>What the player has bought, until he has taken it.</summary>
    [JsonProperty("pending_payments")]
    public List<VOUserPayment>? Payments { get; set; }

    /// <summary>Gifts of the support, until he has taken them.</summary>
    public List<VOSupportReward>? PendingSupportRewards { get; set; }

    /// <summary>What the trader has for the player while he is there.</summary>
    [JsonProperty("personalized_offers")]
    public VOPersonalizedOffer? PersonalizedOffer { get; set; }

    /// <summary>A new day has begun in the calendar.</summary>
    public bool CalendarAdvanced { get; set; }

    public GetFriendNewsResponse? FriendNews { get; set; }

    public VORewardCalendarData? CalendarData { get; set; }

    /// <summary>None while the player is in no guild.</summary>
    public GetGuildNewsResponse? GuildNews { get; set; }
}
