using Halvorn.Fennic.Park.Objects;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Enclosures.Decorations;

/// <summary>A sort of decoration for the inside of enclosures.</summary>
public sealed class VOEnclosureDecoTemplate : VOParkObjectTemplate
{
    [JsonProperty("allowed_enclosure_type")]
    public EnclosureType AllowedEnclosureType { get; set; }

    public int Popularity { get; set; }

    [JsonProperty("needed_space")]
    public int NeededSpace { get; set; }
}
