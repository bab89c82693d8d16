using Halvorn.Engine.Scene;
using Halvorn.Fennic.Integrations.Videos.Ads;

namespace Halvorn.Fennic.Integrations.Videos.Films;

/// <summary>Where the game's videos come from: its own short films, shown on this machine. It tells nobody anything.</summary>
public sealed class Cinema
{
    public Cinema(Component host)
    {
        Rewarded = new(this, host, RewardedVideoAd.UnitName, rewards: true);
        Interstitial = new(this, host, InterstitialAd.UnitName, rewards: false);
    }

    public event Action? InitializationCompleted;

    public Projector Rewarded { get; }
    public Projector Interstitial { get; }

    /// <summary>The kinds of ad that it was set up for.</summary>
    public IReadOnlyList<string> AdUnits { get; private set; } = [];

    public bool Consent { get; set; }
    public string? UserId { get; set; }
    public Dictionary<string, string> MetaData { get; } = [];

    /// <summary>A film stands still meanwhile.</summary>
    public bool Paused { get; set; }

    public CinemaFailure Failure { get; set; }

    public void Init(IReadOnlyList<string> adUnits)
    {
        AdUnits = adUnits;
        InitializationCompleted?.Invoke();
    }
}
