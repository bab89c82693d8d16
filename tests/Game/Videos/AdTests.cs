/*
 * Drives a rewarded video ad with reports from a hand-worked source and checks which of them its
 * listeners get to hear. Each report is a word and an auction, and both the source and the ad
 * write into one list, so the order across the two is checked as well. An ad keeps to the auction
 * it was shown for and is silent after its end.
 */
using Halvorn.Fennic.Integrations.Videos.Ads;

namespace Halvorn.Tests.Game.Videos;

public sealed class AdTests
{
    /// <summary>
    /// In the second row the reward arrives after the first closing, when the ad has ended, and is
    /// not told. In the third, everything from b is ignored by an ad that was shown for a, so it
    /// never ends.
    /// </summary>
    [Theory]
    [InlineData("ready:a opened:a rewarded:A closed:a", "shown opened reward closed ended")]
    [InlineData("ready:a opened:a closed:a rewarded:a closed:a", "shown opened closed ended")]
    [InlineData("ready:a ready:b opened:b rewarded:b closed:b", "shown")]
    [InlineData("unloadable: ready:a", "failed ended")]
    [InlineData("ready:a unshowable:a opened:a", "shown failed ended")]
    public void An_ad_hears_of_its_own_auction_until_it_ends(string reports, string expected)
    {
        var (source, heard) = (new Source(), new List<string>());
        source.Shown += () => heard.Add("shown");
        var ad = new StartedAd(source);
        ad.OnReward((_, _) => heard.Add("reward")).OnFailed((_, _) => heard.Add("failed")).OnOpened(_ => heard.Add("opened"))
            .OnClosed(_ => heard.Add("closed")).OnEnded(_ => heard.Add("ended"));

        // The colon is needed even without an auction: "unloadable:" splits into the word and an
        // empty text, which keeps report[1] in range.
        foreach (var report in reports.Split(' ').Select(report => report.Split(':'))) source.Report(report[0], report[1]);

        Assert.Equal(expected, string.Join(' ', heard));
        var toldLate = false;
        // A listener that comes after the end is still called, at once; in the third row the ad is
        // still running, so it is not.
        ad.OnEnded(_ => toldLate = true);
        Assert.Equal(expected.EndsWith("ended"), toldLate);
    }

    private sealed class StartedAd : RewardedVideoAd
    {
        /// <summary>
        /// Starting happens before the test has attached its listeners to the ad, which works
        /// because Load raises nothing and events come only through Report.
        /// </summary>
        public StartedAd(IAdSource source) : base(source, "default", preloaded: false) => Start();
    }

    private sealed class Source : IAdSource
    {
        public event Action<AdInfo>? Ready, Opened, Closed;
        public event Action<AdError>? LoadFailed;
        public event Action<AdError, AdInfo>? ShowFailed;
        public event Action<AdPlacement, AdInfo>? Rewarded;
        public event Action? Shown;

        public bool ManualLoading { get; set; }

        public void Load() { }

        public void Show(string placementId) => Shown?.Invoke();

        public void Report(string what, string auction)
        {
            var info = new AdInfo("Rewarded_Video", auction);
            switch (what)
            {
                case "ready": Ready?.Invoke(info); break;
                case "opened": Opened?.Invoke(info); break;
                case "closed": Closed?.Invoke(info); break;
                case "rewarded": Rewarded?.Invoke(new("default"), info); break;
                case "unloadable": LoadFailed?.Invoke(new("")); break;
                // "unshowable" lands here, and so would a misspelt word in a row.
                default: ShowFailed?.Invoke(new(""), info); break;
            }
        }
    }
}
