namespace Halvorn.Fennic.Progress.Events;

/// <summary>An event in which the player collects a currency of its own.</summary>
public interface ICurrencyCollectionEvent : IEventTemplate
{
    string CurrencyIcon { get; }
}
