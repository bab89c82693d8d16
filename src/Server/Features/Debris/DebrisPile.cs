using System.Text.Json.Serialization;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Debris;

/// <summary>Something wild or broken that is cleared away layer by layer.</summary>
[Document("DebrisPile")]
internal sealed class DebrisPile : ParkObject
{
    public string DebrisId { get; set; } = "";
    public int Scale { get; set; } = 1;

    /// <summary>Layers left.</summary>
    public int Layer { get; set; }

    /// <summary>When the layer under work will be gone.</summary>
    public DateTimeOffset? Time { get; set; }

    [JsonIgnore] public override string TemplateId { get => DebrisId; set => DebrisId = value; }
}
