using Halvorn.Fennic.Rules.Videos;
using Halvorn.Fennic.Server.Calls;
using Halvorn.Fennic.Server.Features.Startup;

namespace Halvorn.Fennic.Server.Features.Videos;

/// <summary>Counts the videos that a player watches for what a feature offers. There are only a few in a day.</summary>
internal sealed class BonusVideos(GameConstants constants, ServerOptions options) : IFeature
{
    /// <summary>When those of the last day were watched.</summary>
    [UserRecord]
    public IEnumerable<DateTimeOffset> BonusVideoAds(Player player) =>
        player.Get<WatchedVideos>().Times.Where(time => time >= player.Now.AddDays(-1));

    /// <summary>Refuses one that doesn't come from the game, or is one too many.</summary>
    public void Count(Player player, string videoHash, long timestamp)
    {
        if (videoHash != VideoProof.Hash(timestamp, options.VideoSecret)) throw new Refusal("That video wasn't watched in the game.");

        var watched = player.Get<WatchedVideos>();
        if (watched.Claims.Contains(timestamp)) throw new Refusal("That video has been counted already.");

        var today = BonusVideoAds(player).ToList();
        if (today.Count >= (int)constants["bonus_videoads_daily"]) throw new Refusal("There are no more videos today.");

        (watched.Times, watched.Claims) = ([.. today, player.Now], [.. watched.Claims.TakeLast(today.Count), timestamp]);
    }

    [Document("WatchedVideos")]
    private sealed class WatchedVideos
    {
        public List<DateTimeOffset> Times { get; set; } = [];

        /// <summary>The timestamps with which the game has reported them.</summary>
        public List<long> Claims { get; set; } = [];
    }
}
