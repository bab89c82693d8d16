using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Events;

/// <summary>More of the currency of an event, for diamonds: a row of the table "event_currency".</summary>
internal sealed record CurrencyOffer(string Id, Price Price, IReadOnlyList<Entry> Rewards, int BonusPercent);
