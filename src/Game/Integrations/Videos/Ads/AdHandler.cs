/*
 * Turns a request for a placement into an ad, and passes the source's reports on as events of its
 * own. BindService has to come before Show, which refuses without a service; Initialize then
 * subscribes to the source, and Dispose undoes that. Show asks the service for leave, has the
 * subclass spawn the ad and gives it to the service. Ads listen to the same source themselves, so
 * the handler doesn't forward reports to them.
 */
using Halvorn.Engine.Logging;
using Marvet.Services.Core;

namespace Halvorn.Fennic.Integrations.Videos.Ads;

/// <summary>Makes the ads of one kind, hands them to the service, and tells what becomes of all of them.</summary>
public abstract class AdHandler<T>(IAdSource source) : IAdHandler<T>, IDisposable where T : Ad
{
    public event Action<AdInfo>? EventAdOpened, EventAdClosed;
    public event Action<AdInfo, AdError>? EventAdFailed;

    public string DefaultPlacementId { get; set; } = "default";
    public bool IsShowingAd { get; private set; }

    /// <summary>What its kind is called when the sources are set up.</summary>
    public abstract string AdUnit { get; }

    protected VideoAdService? Service { get; private set; }
    protected IAdSource Source => source;

    /// <summary>
    /// Call it once: a second call would subscribe again, and each report of the source would be
    /// passed on twice.
    /// </summary>
    public virtual void Initialize()
    {
        Say($"Initializing {this}");
        InitializeInternal();
        SubscribeEvents();
    }

    public virtual T? Show(string placementId = "")
    {
        if (!MayLoad()) return null;

        // An empty id falls back on the default, so "" becomes "default" unless that was changed.
        // If the default is empty too, no ad is made.
        if (placementId == "") placementId = DefaultPlacementId;
        if (placementId == "")
        {
            Complain("Cannot call AdHandler.Show without placement id without defining default placement id");
            return null;
        }
        Say($"Spawn ad {placementId}");
        var ad = SpawnAd(placementId);
        // Service can't be null here, because MayLoad is true only with a service. Whatever the ad
        // reports during this call still reaches listeners that the caller adds afterwards.
        Service!.TryShowAd(ad);
        return ad;
    }

    public void Dispose() => UnsubscribeEvents();

    public override string ToString() => GetType().Name;

    internal void BindService(VideoAdService service)
    {
        Service = service;
        Say($"Found component: {this}");
    }

    protected abstract T SpawnAd(string placementId);

    protected virtual void InitializeInternal() { }

    protected virtual void SubscribeEvents()
    {
        source.Opened += OnOpened;
        source.Closed += OnClosed;
        source.ShowFailed += OnShowFailed;
    }

    protected virtual void UnsubscribeEvents()
    {
        source.Opened -= OnOpened;
        source.Closed -= OnClosed;
        source.ShowFailed -= OnShowFailed;
    }

    protected bool MayLoad()
    {
        if (Service is null) Log.Error("Service was not yet initialized");
        return Service?.CheckAdCanBeLoaded() == true;
    }

    /// <summary>In the service's name, whose errors end no run.</summary>
    protected void Complain(string message) => ServiceLogger.Log((object?)Service ?? this, message, ServiceLogger.LogTypes.Error);

    private void Say(string message) => ServiceLogger.Log((object?)Service ?? this, message);

    private void OnOpened(AdInfo info)
    {
        IsShowingAd = true;
        EventAdOpened?.Invoke(info);
    }

    private void OnClosed(AdInfo info)
    {
        IsShowingAd = false;
        EventAdClosed?.Invoke(info);
    }

    private void OnShowFailed(AdError error, AdInfo info)
    {
        Complain($"{this} failed to show ad: {error}\r\n{info}");
        EventAdFailed?.Invoke(info, error);
    }
}
