using Halvorn.Fennic.App.Texts;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Guidance.Tips;

/// <summary>A page of a tip.</summary>
public sealed class VOTipStep
{
    public string StepId { get; set; } = "";

    /// <summary>The name of an icon.</summary>
    public string? Image { get; set; }

    /// <summary>Counts from 1.</summary>
    [JsonIgnore]
    public int StepIndex { get; set; }

    [JsonIgnore]
    public ITip Parent { get; set; } = null!;

    [JsonIgnore]
    public string Title => Loca.Get($"{StepId}_title");

    [JsonIgnore]
    public string Description => Loca.Get($"{StepId}_description");
}
