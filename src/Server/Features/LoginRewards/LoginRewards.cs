/*
 * Counts the days in a row on which a player comes and keeps one present waiting for him. Reading
 * the user record does the work: LoginReward moves the count on at the first read of a day and
 * sets Pending, so this getter writes to Visits. CollectLoginReward later empties Pending and
 * grants what that present holds. Both look presents up in the list built from the calendar table.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Dialogues;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Timing;

namespace Halvorn.Fennic.Server.Features.LoginRewards;

/// <summary>A present for each day in a row on which a player comes.</summary>
internal sealed class LoginRewards(Tables tables, Rewards rewards, Days days, ServerOptions options) : IFeature
{
    private readonly IReadOnlyList<Present> presents = [.. tables.Read<Row>("calendar").Where(row => row.Set == "login")
        .OrderBy(row => row.Day).Select(row => new Present($"login_{row.Day}", row.Day, row.Rewards))];

    [Templates("user")]
    public object GetLoginRewardTemplates() => new { Rewards = presents };

    /// <summary>Whoever is still learning the game has enough to look at.</summary>
    [UserRecord]
    public object? LoginReward(Player player)
    {
        if (!player.Read<StorySeen>().TutorialFinished) return null;
        var (visits, today) = (player.Get<Visits>(), TimeZoneInfo.ConvertTime(player.Now, options.Time.LocalTimeZone).Date);
        // A clock that was ahead must not end the row.
        if (visits.Last > today) visits.Last = today;
        if (visits.Last != today)
        {
            // Who has left the game open over night has come without a start.
            var inRow = visits.Last == today.AddDays(-1) || days.LastOf(player) >= today.AddDays(-1);
            // With Last on 3 May and today 5 May the row starts again at 1, unless days.LastOf
            // gives 4 May or later.
            visits.InRow = inRow ? visits.InRow + 1 : 1;
            visits.Last = today;
            // The list is sorted by day, so Last finds the highest day reached: with presents for
            // days 1, 2 and 5, the fourth day brings that of day 2. Beyond the end the last
            // present repeats. A present for day 1 must exist, or this throws. One not yet
            // collected is replaced.
            visits.Pending = presents.Last(present => present.Day <= visits.InRow).Id;
            player.Get<PlayerStatistics>().Raise(Tallies.PlayedInRow(visits.InRow));
        }
        return new { visits.Pending };
    }

    [Command]
    public void CollectLoginReward(Player player, string templateId, JsonElement actionParams)
    {
        var visits = player.Get<Visits>();
        if (visits.Pending != templateId) throw new Refusal("That present does not wait for him.");
        // Emptied here, so that asking again for the same present is refused.
        visits.Pending = null;
        rewards.Grant(player, presents.Single(present => present.Id == templateId).Actions, actionParams);
    }

    private sealed record Row(string Set, int Day, IReadOnlyList<Entry> Rewards);

    private sealed record Present([property: JsonPropertyName("_id")] string Id, int Day, IReadOnlyList<Entry> Actions);

    [Document("Visits")]
    private sealed class Visits
    {
        public DateTime Last { get; set; }
        public int InRow { get; set; }
        public string? Pending { get; set; }
    }
}
