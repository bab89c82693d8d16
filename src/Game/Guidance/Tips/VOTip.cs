/*
 * Holds a tip as it is read from JSON and looks up its name in the texts by its id. Initialize
 * must follow the reading, or the steps have no Parent and their StepIndex stays 0.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Guidance.Tips;

/// <inheritdoc cref="ITip"/>
public sealed class VOTip : ITip
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    public IReadOnlyList<VOTipStep> Steps { get; set; } = [];
    public TipCategory Category { get; set; }
    public TipType Type { get; set; }
    public EpochTime? Time { get; set; }

    [JsonIgnore]
    public string Name => Loca.Get($"tips_{Id}_name");

    /// <summary>Tells each step where it belongs.</summary>
    public void Initialize()
    {
        foreach (var (index, step) in Steps.Index()) (step.Parent, step.StepIndex) = (this, index + 1);
    }
}
