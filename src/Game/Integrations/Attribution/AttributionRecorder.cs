using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Marvet.Utility;

namespace Halvorn.Fennic.Integrations.Attribution;

/// <summary>Writes down what would be counted. Its answers are made up: nobody on this machine has followed an advertisement.</summary>
public sealed class AttributionRecorder : IAttributionSdk
{
    public const string Campaign = "local";

    private readonly SortedDictionary<string, string> parameters = [];

    private static TrackingLog Log => World.Current.System<TrackingLog>();

    public void Start(AttributionConfig config) => Write("start", new { config.Environment });

    public void AddGlobalCallbackParameter(string key, string value) => parameters[key] = value;

    public void RemoveGlobalCallbackParameter(string key) => parameters.Remove(key);

    public void RemoveGlobalCallbackParameters() => parameters.Clear();

    public void TrackEvent(AttributionEvent reached) => Write("event", reached);

    public void TrackPartnerSharing(string partner, IReadOnlyDictionary<string, string> options) => Write("sharing", new { partner, options });

    public void IsEnabled(Action<bool> answer) => answer(true);

    /// <summary>The id of the machine opens the player's account, so nobody gets it as it is.</summary>
    public void GetAdId(Action<string?> answer) => answer(MD5Helper.CalculateHash($"advertising {World.Current.System<Machine>().Id}"));

    public void GetAttribution(Action<AttributionSource?> answer) => answer(new(Campaign));

    private void Write(string what, object details) => Log.Write("attribution", what, new { details, parameters });
}
