/*
 * Counts watched videos against two separate allowances, one for points and one for the bonuses of
 * features. Both go through the private Count, which checks the proof, then whether the timestamp
 * is known, then the allowance, and records the video only after that. ReceiveVideoRewards adds a
 * point for it, and RedeemVideoPoints turns points into premium currency. The list of claims is
 * shared, so a timestamp remembered from one kind is refused for the other as well.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Videos;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Videos;

/// <summary>Counts the videos that a player watches, for points or for what a feature offers. There are only a few in a day.</summary>
internal sealed class VideoRewards(GameConstants constants, Payments payments, ServerOptions options) : IFeature
{
    /// <summary>
    /// The new timestamp is put behind the last 100, so up to 101 are stored.
    /// </summary>
    private const int ClaimsKept = 100;

    [UserRecord]
    public IEnumerable<DateTimeOffset> VideoAds(Player player) => OfTheLastDay(player, player.Get<WatchedVideos>().DailyTimes);

    [UserRecord]
    public IEnumerable<DateTimeOffset> BonusVideoAds(Player player) => OfTheLastDay(player, player.Get<WatchedVideos>().Times);

    [UserRecord]
    public int VideoAdPoints(Player player) => player.Get<WatchedVideos>().Points;

    [Command]
    public void ReceiveVideoRewards(Player player, string videoHash, long timestamp)
    {
        var watched = player.Get<WatchedVideos>();
        // A refusal leaves by exception, so the point below is given only for a video that was
        // counted.
        Count(player, watched.DailyTimes, VideoAllowance.Daily, videoHash, timestamp);
        watched.Points++;
    }

    [Command]
    public object RedeemVideoPoints(Player player)
    {
        var (watched, required) = (player.Get<WatchedVideos>(), (int)constants[VideoAllowance.PointsPerPremium]);
        var premium = VideoAllowance.PremiumFor(watched.Points, required);
        // Points that don't make up a whole unit stay: if 25 points at 10 each bring 2 premium, 5
        // are left.
        watched.Points -= premium * required;
        payments.Give(player, premium, Currency.Premium);
        return new { Premium = premium };
    }

    /// <summary>Counts one that was watched for what a feature offers.</summary>
    public void Count(Player player, string videoHash, long timestamp) =>
        Count(player, player.Get<WatchedVideos>().Times, VideoAllowance.Bonus, videoHash, timestamp);

    /// <summary>
    /// Gives a new list and leaves the stored one as it is; old times are dropped from that in
    /// Count.
    /// </summary>
    private static List<DateTimeOffset> OfTheLastDay(Player player, List<DateTimeOffset> times) =>
        times.FindAll(time => VideoAllowance.StillCounts(player.Now - time));

    /// <summary>Refuses one that doesn't come from the game, has been counted before, or is one too many.</summary>
    private void Count(Player player, List<DateTimeOffset> times, string allowance, string videoHash, long timestamp)
    {
        // The hash is made from the timestamp and the secret, so it fits only the timestamp it was
        // made for.
        if (videoHash != VideoProof.Hash(timestamp, options.VideoSecret)) throw new Refusal("That video wasn't watched in the game.");

        var watched = player.Get<WatchedVideos>();
        if (watched.Claims.Contains(timestamp)) throw new Refusal("That video has been counted already.");

        // Once the old times are gone, the length of the list is the number that still count. With
        // an allowance of 5, a sixth video is refused until one of the five drops out.
        times.RemoveAll(time => !VideoAllowance.StillCounts(player.Now - time));
        if (times.Count >= (int)constants[allowance]) throw new Refusal("There are no more videos today.");

        times.Add(player.Now);
        watched.Claims = [.. watched.Claims.TakeLast(ClaimsKept), timestamp];
        // Lists are compared by reference, so callers must pass the very list that WatchedVideos
        // holds. A copy of Times would be tallied as a video for points, and the time added above
        // would be lost with it.
        player.Get<PlayerStatistics>().Raise(Tallies.VideoWatched(forBonus: times == watched.Times));
    }
}
