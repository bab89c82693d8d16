namespace Halvorn.Fennic.Integrations.Videos.Ads;

/// <summary>Follows one ad from the moment that it is asked for to its end. Each listener is called once, even if it comes late.</summary>
public abstract class Ad
{
    private readonly OneTimeEvent<Ad, AdError> showFailed = new();
    private readonly OneTimeEvent<Ad> opened = new(), closed = new(), canceled = new(), ended = new();

    protected Ad(IAdSource source, string placementId)
    {
        (Source, PlacementId) = (source, placementId);
        source.Opened += InvokeOpened;
        source.Closed += InvokeClosed;
        source.ShowFailed += InvokeShowFailed;
    }

    /// <summary>None until the source has first spoken of it.</summary>
    public AdInfo? Info { get; private set; }

    public bool IsShowing { get; private set; }
    public string PlacementId { get; }

    /// <summary>What the source calls its kind.</summary>
    public abstract string AdUnitName { get; }

    protected IAdSource Source { get; }

    public virtual Ad OnFailed(Action<Ad, AdError>? listener)
    {
        showFailed.Add(listener);
        return this;
    }

    public Ad OnOpened(Action<Ad>? listener) => Listen(opened, listener);

    public Ad OnClosed(Action<Ad>? listener) => Listen(closed, listener);

    public Ad OnCanceled(Action<Ad>? listener) => Listen(canceled, listener);

    /// <summary>Whether it was closed, has failed or was cancelled.</summary>
    public Ad OnEnded(Action<Ad>? listener) => Listen(ended, listener);

    public override string ToString() => $"{GetType().Name} on {PlacementId}";

    internal void InvokeCanceled()
    {
        canceled.Invoke(this);
        End();
    }

    protected internal abstract void Start();

    /// <summary>From here on it hears nothing of its source.</summary>
    protected virtual void End()
    {
        Source.Opened -= InvokeOpened;
        Source.Closed -= InvokeClosed;
        Source.ShowFailed -= InvokeShowFailed;
        IsShowing = false;
        ended.Invoke(this);
    }

    /// <summary>The first report of its kind binds it to an auction.</summary>
    protected bool IsThisAd(AdInfo info)
    {
        if (Info is null && AdUnitName.Equals(info.AdUnit, StringComparison.OrdinalIgnoreCase)) Info = info;
        return IronSourceAdInfoComparer.Instance.Equals(Info, info);
    }

    private Ad Listen(OneTimeEvent<Ad> moment, Action<Ad>? listener)
    {
        moment.Add(listener);
        return this;
    }

    private void InvokeOpened(AdInfo info)
    {
        if (!IsThisAd(info)) return;

        IsShowing = true;
        opened.Invoke(this);
    }

    private void InvokeClosed(AdInfo info)
    {
        if (!IsThisAd(info)) return;

        IsShowing = false;
        closed.Invoke(this);
        End();
    }

    private void InvokeShowFailed(AdError error, AdInfo info)
    {
        if (!IsThisAd(info)) return;

        showFailed.Invoke(this, error);
        End();
    }
}
