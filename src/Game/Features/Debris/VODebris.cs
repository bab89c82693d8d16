using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>Something wild or broken that is in the way.</summary>
public sealed class VODebris : VOParkObject
{
    public string debris_id { get; set; } = "";

    public int Scale { get; set; }

    /// <summary>Layers left.</summary>
    public int Layer { get; set; }

    /// <summary>When the layer under work will be gone; none while nobody works.</summary>
    public EpochTime? Time { get; set; }

    public override string TemplateId { get => debris_id; set => debris_id = value; }
}
