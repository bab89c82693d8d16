using System.Text.Json;
using Halvorn.Fennic.Rules.Events;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Events;

/// <summary>Opens the doors of an event's calendar, each once: today's for nothing, those that were missed for a price.</summary>
internal sealed class CalendarDoors(PlayerEvents events, EventTemplates templates, Payments payments, Rewards rewards) : IFeature
{
    /// <summary>On the wire a single reward has a report of its own, not a list of them.</summary>
    [Command]
    public void RedeemCalendarEventReward(Player player, string eventId, int day, JsonElement actionParams) =>
        Open(player, eventId, day, Door.Free, actionParams);

    [Command]
    public void BuyCalendarEventReward(Player player, string eventId, int day, JsonElement actionParams, Price pricePayed)
    {
        payments.TakeAgreed(player, payments.GetBuyOption("buy_calendar_event_reward_price"), pricePayed);
        Open(player, eventId, day, Door.Missed, actionParams);
    }

    private void Open(Player player, string eventId, int day, Door expected, JsonElement reported)
    {
        var (joined, row) = (events.Joined(player, eventId), templates[eventId]);
        var behind = templates.DaysOf(row).FirstOrDefault(other => other.Day == day)
            ?? throw new Refusal($"{eventId} has no door {day}.");
        if (!player.PossibleTimes.Any(time =>
            Calendar.DoorOf(day, Calendar.Today(joined.Dates.Start, time.ToUnixTimeSeconds()), joined.OpenedDays) == expected))
            throw new Refusal($"Door {day} of {eventId} is not {expected}.");
        joined.OpenedDays.Add(day);
        rewards.Grant(player, [behind.Rewards[0]], JsonSerializer.SerializeToElement(new[] { reported }));
    }
}
