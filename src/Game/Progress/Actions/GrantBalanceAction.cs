using Halvorn.Core.Service;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Rules.Economy;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Gives the player an amount of a currency.</summary>
public sealed class GrantBalanceAction : VOAction
{
    [JsonProperty("amount")]
    public int Amount { get; set; }

    [JsonProperty("currency")]
    public Currency Currency { get; set; }

    public override void Execute() => ServiceLocator.GetService<IBalanceProvider>().UpdateBalance(new() { [Currency] = Amount });
}
