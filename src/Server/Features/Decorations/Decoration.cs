using System.Text.Json.Serialization;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Decorations;

/// <summary>A plant or another pretty thing.</summary>
[Document("Decoration")]
internal sealed class Decoration : ParkObject
{
    public string DecorationId { get; set; } = "";

    /// <summary>When the plant gets thirsty.</summary>
    public DateTimeOffset? WaterTime { get; set; }

    public DateTimeOffset? EventCurrencyDropTime { get; set; }

    [JsonIgnore] public override string TemplateId { get => DecorationId; set => DecorationId = value; }
}
