using System.Text.Json;
using Halvorn.Fennic.Rules.Timing;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Calls;

/// <summary>Keeps a player's time going forward, whatever his client says and however the machine's clock is set.</summary>
internal static class PlayerClock
{
    /// <summary>
    /// A client tells its deeds within a minute. What it can't deliver may come days later, but it soon stops when it hears nothing.
    /// </summary>
    private static readonly TimeSpan Delay = TimeSpan.FromMinutes(10);

    /// <summary>
    /// The client's word for when it happened, as far as that can be: not before its last deed, not in the future, and not at a time in
    /// which it was silent. Otherwise somebody could come back after a week and have played on each day of it.
    /// </summary>
    public static DateTimeOffset TimeOfDeed(Player player, DateTimeOffset said)
    {
        var (last, now) = (player.Get<LastDeed>(), player.Now);
        if (said >= now - Delay) last.Heard = now;
        else if (said > (last.Heard ?? last.Time) + Delay) said = now - Delay;
        if (said > last.Time) last.Time = said;
        if (last.Time > now) last.Time = now;
        return last.Time;
    }

    /// <summary>
    /// If the last deed lies in the future, the clock was ahead and has been set back. All times in the documents of those who have played
    /// meanwhile go back with it, and so do those of guilds, friendships and neighbours: what had happened by the last deed counts as now,
    /// and what was still to come is as far away as it was then.
    /// </summary>
    public static void FollowIfSetBack(Player player)
    {
        var now = player.Now;
        if (player.Find<LastDeed>() is not { Time: var own } || own - now <= ClockDrift.Usual) return;
        var deeds = player.Documents.All<LastDeed>().ToDictionary(deed => deed.Owner, deed => deed.Document.Time);
        var latest = deeds.Values.Max();
        var forms = deeds.Values.Where(last => last > now).Distinct().ToDictionary(last => last, last =>
            Wire.WithTimes(time => time <= now ? time : time <= last ? now : now + (time - last)));
        player.Documents.ReplaceAll((owner, stored) =>
        {
            if (!forms.TryGetValue(deeds.GetValueOrDefault(owner, latest), out var setBack)) return stored;
            var text = Wire.Write(stored);
            var moved = JsonSerializer.Deserialize(text, stored.GetType(), setBack)!;
            return Wire.Write(moved).AsSpan().SequenceEqual(text) ? stored : moved;
        });
    }

    [Document("LastDeed")]
    private sealed class LastDeed
    {
        public DateTimeOffset Time { get; set; }

        /// <summary>When the client last told of something that it had just done.</summary>
        public DateTimeOffset? Heard { get; set; }
    }
}
