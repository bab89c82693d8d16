using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Economy.Received;

/// <summary>Something that reaches the player from outside the park: bought, redeemed or given by the support.</summary>
public interface IExternalRewardData
{
    /// <summary>Of diamonds.</summary>
    int Amount { get; }

    IReadOnlyList<IAction> Actions { get; }
}
