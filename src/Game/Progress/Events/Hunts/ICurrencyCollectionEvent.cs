namespace Halvorn.Fennic.Progress.Events.Hunts;

/// <summary>An event in which the player collects a currency of its own.</summary>
public interface ICurrencyCollectionEvent : IEventTemplate
{
    string CurrencyIcon { get; }

    /// <summary>What the currency buys.</summary>
    IReadOnlyList<VOEventRewardTemplate> Rewards { get; }

    string CharIcon { get; }
}
