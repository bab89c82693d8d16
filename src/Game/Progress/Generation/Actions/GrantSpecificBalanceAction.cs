using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Progress.Generation.Actions;

/// <summary>A generated reward: an amount of one currency.</summary>
[ActionGenerator(typeof(GrantBalanceAction))]
public sealed class GrantSpecificBalanceAction : VOGeneratableAction
{
    public Currency Currency { get; set; }
}
