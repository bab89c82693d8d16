using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Buildings;

/// <summary>The till of a store.</summary>
public sealed record VOStore
{
    public float Money { get; set; }

    [JsonProperty("money_cap")]
    public int MoneyCap { get; set; }
}
