/*
 * Loads the events with their shops, calendars and bundles, and builds from them the templates for
 * the client. The constructor keeps only rows that are sound, have a new id and don't overlap an
 * earlier calendar; the lookups of rewards and days are by set, which an event names in its plain
 * value "rewards". Other features ask by event id, and the dates are worked out anew on each call,
 * so they move on to the next year by themselves.
 */
using System.Text.Json.Nodes;
using Halvorn.Fennic.Rules.Events;
using Halvorn.Fennic.Server.Features.Boosters;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.Events;

/// <summary>The events of the year. Those of guilds have no date; a guild starts them.</summary>
internal sealed class EventTemplates : IFeature
{
    private readonly EventCalendar calendar;
    private readonly ServerOptions options;
    private readonly OrderedDictionary<string, EventRow> rows = [];
    private readonly ILookup<string, EventReward> rewards;
    private readonly ILookup<string, CalendarDay> days;

    public EventTemplates(
        Tables tables, EventCalendar calendar, BoosterTemplates boosters, ServerOptions options, ILogger<EventTemplates> log)
    {
        (this.calendar, this.options) = (calendar, options);
        rewards = tables.Read<EventReward>("event_shop").ToLookup(reward => reward.Set);
        days = tables.Read<CalendarDay>("calendar").ToLookup(day => day.Set);
        CurrencyOffers = tables.Read<CurrencyOffer>("event_currency");
        // The order of the conditions matters: Meet parses the start day, so unsound rows must
        // have dropped out before, and TryAdd comes last because it already adds the row. Of two
        // that clash, the earlier in the table stays.
        foreach (var row in tables.Read<EventRow>("events"))
            if (!row.IsSound || rows.Values.Any(other => Meet(row, other)) || !rows.TryAdd(row.Id, row))
                log.LogError("The event \"{Event}\" is left out: its kind, its days or its id can't be.", row.Id);
        // Built after the loop, from the kept rows only.
        Bundles = rows.Values.SelectMany(row => row.ListNamed("boosters").Select(bundle => (row.Id, Bundle: BoosterBundle.Of(bundle, boosters))))
            .ToLookup(offer => offer.Id, offer => offer.Bundle);
    }

    /// <summary>What the currency of any event can be bought with.</summary>
    public IReadOnlyList<CurrencyOffer> CurrencyOffers { get; }

    /// <summary>The card packs on offer, by the event.</summary>
    public ILookup<string, BoosterBundle> Bundles { get; }

    public EventRow? Find(string id) => rows.GetValueOrDefault(id);

    public EventRow this[string id] => Find(id) ?? throw new Refusal($"There is no event \"{id}\".");

    /// <summary>What the currency of an event buys; nothing for one without a currency.</summary>
    public IEnumerable<EventReward> RewardsOf(EventRow row) => row.IsHunt ? rewards[row.Text("rewards") ?? ""] : [];

    /// <summary>The doors of a calendar; nothing for any other event.</summary>
    public IEnumerable<CalendarDay> DaysOf(EventRow row) => row.IsCalendar ? days[row.Text("rewards") ?? ""] : [];

    /// <summary>None for one that no date brings.</summary>
    public EventDates? DatesOf(EventRow row, DateTimeOffset? at = null) =>
        options.Events && !row.IsOfGuild ? calendar.DatesOf(row, at) : null;

    [Templates("events")]
    public IEnumerable<JsonObject> GetEventTemplates() => rows.Values.Select(Template);

    /// <summary>The player has one list of opened doors, so there is never more than one calendar.</summary>
    private bool Meet(EventRow one, EventRow other)
    {
        // Calendars of guilds have no day to compare, so they can't clash here.
        if (!one.IsCalendar || !other.IsCalendar || one.IsOfGuild || other.IsOfGuild) return false;
        var (first, second) = (calendar.DatesOf(one), calendar.DatesOf(other));
        // The days for redeeming count as well, and the end is exclusive: one removed at 200
        // doesn't meet one that starts at 200.
        return first.Start < second.Remove && second.Start < first.Remove;
    }

    private JsonObject Template(EventRow row)
    {
        var template = new JsonObject { ["_id"] = row.Id, ["type"] = row.Type };
        // Events of guilds, and all events while they are switched off in the options, go out
        // without the three date keys.
        if (DatesOf(row) is { } dates)
            (template["start_date"], template["end_date"], template["remove_date"]) = (dates.Start, dates.End, dates.Remove);
        // Plain values go in first, among them the name of the set under "rewards"; for calendars
        // and hunts the lines below replace that name with the real list, so they must come later.
        foreach (var effect in row.Effect.Where(effect => EventRow.ListOf(effect) is null))
        foreach (var value in effect.Values.EnumerateObject())
            template[value.Name] = Node(value.Value);
        // Bundles come ready made with price and banner; the other lists are the entries as the
        // table has them.
        foreach (var list in row.Effect.Select(EventRow.ListOf).OfType<string>().Distinct())
            template[list] = Node(list == "boosters" ? Bundles[row.Id] : row.ListNamed(list));
        // Only the first reward of a day is shown, the same one that CalendarDoors grants.
        if (row.IsCalendar) template["rewards"] = Node(DaysOf(row).Select(day => new { Action = day.Rewards[0], day.Day }));
        if (!row.IsHunt) return template;
        template["rewards"] =
            Node(RewardsOf(row).Select(reward => new { reward.Id, Price = reward.PriceEvent, reward.Actions, reward.BuyLimit }));
        template["event_shop_items"] = Node(CurrencyOffers.Select(offer => new { offer.Id, offer.Rewards, offer.Price, offer.BonusPercent }));
        return template;
    }

    /// <summary>
    /// Written with the server's own wire format and parsed again, which gives a new node without a
    /// parent, as adding it to a template requires.
    /// </summary>
    private static JsonNode Node(object value) => JsonNode.Parse(Wire.Write(value))!;
}
