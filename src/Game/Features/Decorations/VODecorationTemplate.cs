using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Events.Hunts;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Decorations;

/// <summary>A sort of decoration.</summary>
public sealed class VODecorationTemplate : VOParkObjectTemplate
{
    public DecorationType Type { get; set; } = DecorationType.OBJECT;

    [JsonProperty("subtype")]
    public DecorationSubType SubType { get; set; }

    /// <summary>Seconds from one watering to the next thirst.</summary>
    public int WaterDuration { get; set; }

    public int WaterXp { get; set; }

    public int Popularity { get; set; }

    public VOEventDecoInfo? EventInfo { get; set; }
}
