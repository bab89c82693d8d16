/*
 * Adds loading to the life of an ad: Ready or an earlier preload fires the loaded event, and Start
 * hangs the showing on it.
 */
namespace Halvorn.Fennic.Integrations.Videos.Ads;

/// <summary>An ad that has to be loaded first, and plays as soon as it is both loaded and started.</summary>
public abstract class PreloadedVideoAd : Ad
{
    private readonly OneTimeEvent<Ad> loaded = new();
    private readonly OneTimeEvent<Ad, AdError> loadFailed = new();

    protected PreloadedVideoAd(IAdSource source, string placementId, bool preloaded) : base(source, placementId)
    {
        Loaded = WasPreloaded = preloaded;
        if (preloaded) loaded.Invoke(this);
        source.Ready += InvokeLoaded;
        source.LoadFailed += InvokeLoadFailed;
    }

    public bool Loaded { get; private set; }
    public bool WasPreloaded { get; }

    public PreloadedVideoAd OnLoaded(Action<Ad>? listener)
    {
        loaded.Add(listener);
        return this;
    }

    /// <summary>
    /// The listener waits for both kinds of failure but hears only one, since either ends the ad
    /// and End unsubscribes from both.
    /// </summary>
    public override Ad OnFailed(Action<Ad, AdError>? listener)
    {
        loadFailed.Add(listener);
        return base.OnFailed(listener);
    }

    /// <summary>
    /// A loaded ad is shown at once, any other when Ready comes. If it ends before that, it is
    /// never shown.
    /// </summary>
    protected internal override void Start() => OnLoaded(_ => Source.Show(PlacementId));

    /// <summary>
    /// Unsubscribes before the base class tells of the end, because a listener may start the next
    /// load right then.
    /// </summary>
    protected override void End()
    {
        Source.Ready -= InvokeLoaded;
        Source.LoadFailed -= InvokeLoadFailed;
        base.End();
    }

    private void InvokeLoaded(AdInfo info)
    {
        if (!IsThisAd(info)) return;

        Loaded = true;
        loaded.Invoke(this);
    }

    /// <summary>The source doesn't say whose load it was.</summary>
    private void InvokeLoadFailed(AdError error)
    {
        loadFailed.Invoke(this, error);
        End();
    }
}
