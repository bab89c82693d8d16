/*
 * Stores which kind of path one tile of a park shows.
 */
using System.Text.Json.Serialization;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Grounds;

/// <summary>A tile of a path.</summary>
[Document("Ground")]
internal sealed class Ground : ParkObject
{
    public string GroundId { get; set; } = "";

    /// <summary>
    /// Another name for GroundId, kept out of the JSON so the kind is written once.
    /// </summary>
    [JsonIgnore] public override string TemplateId { get => GroundId; set => GroundId = value; }
}
