using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Decorations;

/// <summary>A plant or another pretty thing in a park.</summary>
public sealed class VODecoration : VOParkObject
{
    public string decoration_id { get; set; } = "";

    /// <summary>When the plant gets thirsty.</summary>
    public EpochTime? WaterTime { get; set; }

    /// <summary>When it next gives the currency of its event.</summary>
    public EpochTime? EventCurrencyDropTime { get; set; }

    public override string TemplateId { get => decoration_id; set => decoration_id = value; }
}
