using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Generation;

/// <summary>A generated condition whose target lies between two amounts.</summary>
public abstract class VOGeneratableAmountCondition : VOGeneratableCondition
{
    [JsonProperty("min_amount")]
    public int MinAmount { get; set; }

    [JsonProperty("max_amount")]
    public int MaxAmount { get; set; }
}
