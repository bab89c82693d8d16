/*
 * Gives a player one present per local day, in a fixed order that starts anew each month. Describe
 * works out the state from the stored Progress, and both what the client is told and what
 * CollectCalendarReward accepts come from it. Collecting moves Month, Collected and Last on, while
 * CalendarAdvanced touches only Told. A missed day skips no present, because Collected counts
 * presents taken and not dates.
 */
using System.Globalization;
using System.Text.Json;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Events;

namespace Halvorn.Fennic.Server.Features.RewardCalendar;

/// <summary>A present for each day of the month on which a player comes.</summary>
internal sealed class CalendarRewards(Tables tables, EventCalendar calendar, Rewards rewards, ServerOptions options) : IFeature
{
    /// <summary>
    /// A place in this list is the number of presents taken before, from 0, and not a date. Only
    /// the first reward of a row counts.
    /// </summary>
    private readonly IReadOnlyList<Entry> presents =
        [.. tables.Read<Row>("calendar").Where(row => row.Set == "month").OrderBy(row => row.Day).Select(row => row.Rewards[0])];

    /// <summary>This month and the next, since players stay up late.</summary>
    [Templates("user")]
    public object GetCalendarRewardTemplates() => new
    {
        Months = Enumerable.Range(0, 2).Select(calendar.Month).Select(month =>
            new { _id = IdOf(month), StartDate = month, EndDate = calendar.At(month.Date.AddMonths(1)), Rewards = presents }),
    };

    [UserRecord]
    public object Calendar(Player player) => Describe(player);

    /// <summary>Once for each day that the player sees begin.</summary>
    [Refresh]
    public bool? CalendarAdvanced(Player player)
    {
        var (progress, today) = (player.Get<Progress>(), DayOf(player.Now));
        // Told starts as the first day of the year 1, so the first call for a new player yields
        // true.
        if (progress.Told == today) return null;
        progress.Told = today;
        return true;
    }

    [Refresh]
    public object CalendarData(Player player) => Describe(player);

    [Command]
    public void CollectCalendarReward(Player player, string monthId, int day, JsonElement actionParams)
    {
        var now = Describe(player);
        // After three presents only day 3 is accepted, which refuses repeats and leaps.
        // RewardCollectible also ensures that day lies below presents.Count, as the index further
        // down needs.
        if ((monthId, day) != (now.MonthId, now.Collected) || !now.RewardCollectible) throw new Refusal("That present is not there today.");
        var progress = player.Get<Progress>();
        (progress.Month, progress.Collected, progress.Last) = (monthId, day + 1, player.Now);
        rewards.Grant(player, [presents[day]], actionParams);
    }

    private State Describe(Player player)
    {
        var (progress, month) = (player.Read<Progress>(), IdOf(Local(player.Now)));
        // A count from another month is worth 0: 12 taken in month_2024_05 read as 0 in June. The
        // stored count stays until the next present overwrites it.
        var collected = progress.Month == month ? progress.Collected : 0;
        return new(month, collected, collected < presents.Count && DayOf(progress.Last) != DayOf(player.Now));
    }

    private DateTimeOffset Local(DateTimeOffset time) => TimeZoneInfo.ConvertTime(time, options.Time.LocalTimeZone);

    /// <summary>
    /// Days turn at midnight in the server's time zone, whatever offset the given time carries.
    /// </summary>
    private DateTime DayOf(DateTimeOffset time) => Local(time).Date;

    private static string IdOf(DateTimeOffset month) => string.Create(CultureInfo.InvariantCulture, $"month_{month:yyyy_MM}");

    private sealed record Row(string Set, int Day, IReadOnlyList<Entry> Rewards);

    private sealed record State(string MonthId, int Collected, bool RewardCollectible);

    [Document("Calendar")]
    private sealed class Progress
    {
        public string Month { get; set; } = "";
        public int Collected { get; set; }

        /// <summary>When he took the last one.</summary>
        public DateTimeOffset Last { get; set; }

        /// <summary>The day of which he has been told.</summary>
        public DateTime Told { get; set; }
    }
}
