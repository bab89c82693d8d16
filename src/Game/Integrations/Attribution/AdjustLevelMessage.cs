/*
 * Puts the level, as culture-independent text, into the event's callback parameters under "value".
 * The base event holds a copy of CallbackParams, so the stored message stays unchanged and can be
 * converted again.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Integrations.Attribution;

/// <summary>The player has reached a level.</summary>
public sealed class AdjustLevelMessage : AdjustMessage
{
    [JsonProperty("_level")]
    public required int Level { get; init; }

    public override AttributionEvent ToEvent()
    {
        var reached = base.ToEvent();
        reached.CallbackParameters["value"] = Level.ToString(CultureInfo.InvariantCulture);
        return reached;
    }

    public override string ToString() => $"{nameof(AdjustLevelMessage)}(level={Level}) callbackParams=[{Pairs}]";
}
