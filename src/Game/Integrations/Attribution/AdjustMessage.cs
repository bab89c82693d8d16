using Newtonsoft.Json;

namespace Halvorn.Fennic.Integrations.Attribution;

/// <summary>An event that is sent as soon as it can be. Until then it is kept, also over a restart.</summary>
public abstract class AdjustMessage
{
    [JsonProperty("_token", Required = Required.Always)]
    public required string Token { get; init; }

    /// <summary>Who the player was when it happened.</summary>
    [JsonProperty("_callbackParams", Required = Required.Always)]
    public required Dictionary<string, string> CallbackParams { get; init; }

    protected string Pairs => string.Join(", ", CallbackParams.Select(static pair => $"{pair.Key}={pair.Value}"));

    /// <summary>The event as the counting service takes it.</summary>
    public virtual AttributionEvent ToEvent() => new(Token, new(CallbackParams));

    /// <summary>For the log.</summary>
    public abstract override string ToString();
}
