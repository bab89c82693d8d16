using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Boosters;

/// <summary>The kinds of card packs as the server sends them.</summary>
public sealed class BoosterTemplateResult
{
    [JsonProperty("booster")]
    public List<VOBoosterTemplate> Booster { get; set; } = [];

    [JsonProperty("configs")]
    public List<VOBoosterConfig> Configs { get; set; } = [];
}
