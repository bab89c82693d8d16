using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>An action that changes a balance.</summary>
public interface IBalanceAction : IAction
{
    int Amount { get; set; }
    Currency Currency { get; set; }
}
