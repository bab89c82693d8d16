/*
 * Keeps track of whether the next ad is loaded, and decides when to load another. Loading begins
 * in Preload, or in Show if nothing is loaded, and ends in OnReady or OnLoadFailed. When a shown
 * ad ends, the status falls back to NotLoaded and the strategy may start the cycle again.
 */
namespace Halvorn.Fennic.Integrations.Videos.Ads;

/// <summary>A handler that keeps the next ad loaded, at the times that its strategy names.</summary>
public abstract class PreloadAdHandler<T>(IAdSource source, PreloadStrategy strategy) : AdHandler<T>(source) where T : PreloadedVideoAd
{
    private const float RetrySeconds = 10;

    private PreloadStatus status;
    private bool retrying;

    public event AdAvailabilityDelegate? EventAdLoadedChanged;
    public event Action<AdInfo>? EventAdReady;

    public bool IsLoaded => status == PreloadStatus.Loaded;
    public bool IsLoading => status == PreloadStatus.Loading;

    public override void Initialize()
    {
        base.Initialize();
        // Always is -1, with all bits set, so it passes this test and the other two like it. The
        // service must be bound by now, or no preload is arranged.
        if (strategy.HasFlag(PreloadStrategy.OnInitialize)) Service?.InitializedEvent.Add(Preload);
    }

    public override T? Show(string placementId = "")
    {
        if (base.Show(placementId) is not { } ad) return null;

        // The new ad already listens for Ready, so this load reaches it. If a preload is under
        // way, the ad waits for that one instead.
        if (status == PreloadStatus.NotLoaded) PreloadAdInternal();
        ad.OnEnded(OnAdEnded);
        return ad;
    }

    public void Preload()
    {
        if (!MayLoad()) return;

        if (status != PreloadStatus.NotLoaded)
        {
            Complain($"{this} was already {status}");
            return;
        }
        status = PreloadStatus.Loading;
        PreloadAdInternal();
    }

    protected virtual void PreloadAdInternal() => Source.Load();

    protected override void SubscribeEvents()
    {
        base.SubscribeEvents();
        Source.Ready += OnReady;
        Source.LoadFailed += OnLoadFailed;
    }

    protected override void UnsubscribeEvents()
    {
        base.UnsubscribeEvents();
        Source.Ready -= OnReady;
        Source.LoadFailed -= OnLoadFailed;
    }

    private void OnAdEnded(Ad ad)
    {
        status = PreloadStatus.NotLoaded;
        EventAdLoadedChanged?.Invoke(ad.Info, false);
        if (strategy.HasFlag(PreloadStrategy.AfterAd)) Preload();
    }

    private void OnReady(AdInfo info)
    {
        status = PreloadStatus.Loaded;
        EventAdLoadedChanged?.Invoke(info, true);
        EventAdReady?.Invoke(info);
    }

    /// <summary>One try is waiting at most, or each failure would begin a row of tries of its own.</summary>
    private void OnLoadFailed(AdError error)
    {
        Complain($"{this} failed to load ad: {error}");
        status = PreloadStatus.NotLoaded;
        if (retrying || !strategy.HasFlag(PreloadStrategy.AfterFailedLoad)) return;

        // After a failure at 0 seconds, another at 4 starts no second timer, and the one retry
        // comes at 10.
        retrying = true;
        Service?.CallDelayed(Retry, RetrySeconds);
    }

    private void Retry()
    {
        retrying = false;
        // An ad that ended during the wait may have begun a load already.
        if (status == PreloadStatus.NotLoaded) Preload();
    }
}
