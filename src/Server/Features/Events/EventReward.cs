namespace Halvorn.Fennic.Server.Features.Events;

/// <summary>Something that players buy with the currency of an event: a row of the table "event_shop".</summary>
internal sealed record EventReward(string Id, string Set, int PriceEvent, int BuyLimit, IReadOnlyList<Entry> Actions);
