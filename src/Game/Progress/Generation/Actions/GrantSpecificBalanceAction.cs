using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Economy;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Generation.Actions;

/// <summary>A generated reward: an amount of one currency.</summary>
[ActionGenerator(typeof(GrantBalanceAction))]
public sealed class GrantSpecificBalanceAction : VOGeneratableAction
{
    [JsonProperty("currency")]
    public Currency Currency { get; set; }
}
