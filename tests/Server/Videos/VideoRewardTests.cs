/*
 * Claims video rewards with a hash over a chosen number, so that a claim can be made to match its
 * timestamp or not, and then redeems the points.
 */
using Halvorn.Fennic.Rules.Videos;

namespace Halvorn.Tests.Server.Videos;

public sealed class VideoRewardTests : TestServer
{
    [Fact]
    public async Task A_video_counts_once_and_only_within_the_day_and_its_points_are_paid_once()
    {
        var client = await Play();
        // The claims run from left to right: valid, repeated, and with a hash for another number.
        // The refused one doesn't use up timestamp 2, which succeeds below.
        Assert.Equal((true, false, false), (await Claim(1, 1), await Claim(1, 1), await Claim(2, 3)));
        for (var video = 2; video <= 5; video++) Assert.True(await Claim(video, video));
        Assert.False(await Claim(6, 6));

        Time.Advance(24 * 3600 + 1);
        // A day later video 1 is still spent, while 6, refused as the sixth, now counts.
        Assert.Equal((false, true), (await Claim(1, 1), await Claim(6, 6)));
        Assert.Equal((1, 0), (await Redeem(), await Redeem()));

        async Task<bool> Claim(long timestamp, long hashed) => (bool)(await client.Execute(client.Command(
            "receiveVideoRewards", new { timestamp, video_hash = VideoProof.Hash(hashed, VideoProof.DefaultSecret) })))[0]["success"]!;

        async Task<int> Redeem() => (int)(await client.Do("redeemVideoPoints", new { }))!["premium"]!;
    }
}
