using System.Text.Json;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Calls;

/// <summary>Keeps a player's time going forward, whatever his client says and however the machine's clock is set.</summary>
internal static class PlayerClock
{
    /// <summary>Clocks are put right by this much all the time, and nobody minds waiting so long.</summary>
    private static readonly TimeSpan Drift = TimeSpan.FromMinutes(1);

    /// <summary>The client's word for when it happened, as far as that can be: not before its last deed and not in the future.</summary>
    public static DateTimeOffset TimeOfDeed(Player player, DateTimeOffset said)
    {
        var last = player.Get<LastDeed>();
        if (said > last.Time) last.Time = said;
        if (last.Time > player.Now) last.Time = player.Now;
        return last.Time;
    }

    /// <summary>
    /// If the last deed lies in the future, the clock was ahead and has been set back. All times in the player's documents go back with it:
    /// what had happened by that deed counts as now, and what was still to come is as far away as it was then.
    /// </summary>
    public static void FollowIfSetBack(Player player)
    {
        var now = player.Now;
        if (player.Find<LastDeed>() is not { Time: var last } || last - now <= Drift) return;
        var setBack = Wire.WithTimes(time => time <= now ? time : time <= last ? now : now + (time - last));
        player.Documents.ReplaceAllOf(player.Id, stored => JsonSerializer.Deserialize(Wire.Write(stored), stored.GetType(), setBack)!);
    }

    [Document("LastDeed")]
    private sealed class LastDeed
    {
        public DateTimeOffset Time { get; set; }
    }
}
