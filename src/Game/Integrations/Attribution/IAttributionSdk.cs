namespace Halvorn.Fennic.Integrations.Attribution;

/// <summary>Counts which advertisement has brought a player, and how far he comes. Its answers may arrive on any thread.</summary>
public interface IAttributionSdk
{
    void Start(AttributionConfig config);

    /// <summary>Goes along with every event from now on.</summary>
    void AddGlobalCallbackParameter(string key, string value);

    void RemoveGlobalCallbackParameter(string key);
    void RemoveGlobalCallbackParameters();
    void TrackEvent(AttributionEvent reached);

    /// <summary>Tells what a partner may do with what he learns.</summary>
    void TrackPartnerSharing(string partner, IReadOnlyDictionary<string, string> options);

    void IsEnabled(Action<bool> answer);

    /// <summary>By which it knows this device; null as long as there is none.</summary>
    void GetAdId(Action<string?> answer);

    /// <summary>What has brought the player; null as long as that is unknown.</summary>
    void GetAttribution(Action<AttributionSource?> answer);
}
