using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Features.Items;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Crafting;

/// <summary>What a product is worth in dust.</summary>
public sealed class CraftableInfo : IProductTemplateExtension
{
    [JsonIgnore]
    public IProductTemplate ProductTemplate { get; set; } = null!;

    /// <summary>What a missing piece costs.</summary>
    [JsonProperty(Required = Required.Always)]
    public int RequiredDust { get; set; }

    /// <summary>What a milled piece gives.</summary>
    [JsonProperty(Required = Required.Always)]
    public int DustGain { get; set; }

    /// <summary>It can be milled.</summary>
    [JsonProperty(Required = Required.Always)]
    public bool IsCraftable { get; set; }

    /// <summary>What so many pieces give today.</summary>
    public long DustFor(int amount) => ModifierProvider.Current.Dust(DustGain) * amount;
}
