using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>Something that a species needs again and again.</summary>
public sealed class VOAnimalNeed
{
    [JsonProperty("need_type")]
    public NeedType NeedType { get; set; }

    /// <summary>Seconds until it is due again.</summary>
    public int Duration { get; set; }

    public int Xp { get; set; }

    /// <summary>The product that serves it, if only one does.</summary>
    [JsonProperty("toy_id")]
    public string ToyId { get; set; } = "";
}
