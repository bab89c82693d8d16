using System.Text.Json.Serialization;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.Parks;

/// <summary>Something that stands in a park.</summary>
internal abstract class ParkObject
{
    [JsonPropertyName("_id"), JsonConverter(typeof(ObjectIdConverter))] public string Id { get; set; } = "";
    public int CellX { get; set; }
    public int CellY { get; set; }

    /// <summary>In whole degrees: some of the client's readers know no fractions.</summary>
    public int Rotation { get; set; }

    public string? VariantId { get; set; }

    [JsonIgnore] public abstract string TemplateId { get; set; }
}
