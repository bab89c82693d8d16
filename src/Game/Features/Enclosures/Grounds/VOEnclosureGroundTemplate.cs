using Halvorn.Fennic.Park.Objects;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Enclosures.Grounds;

/// <summary>A floor that can be laid in one type of enclosure.</summary>
public sealed class VOEnclosureGroundTemplate : VOParkObjectTemplate
{
    /// <summary>The id of the definition that says how it looks.</summary>
    public string GroundTexture { get; set; } = "";

    public EnclosureType AllowedEnclosureType { get; set; }

    /// <summary>One of these is used up when it is laid.</summary>
    [JsonIgnore]
    public string ProductId => $"product_enclosure_ground_{GroundTexture}";
}
