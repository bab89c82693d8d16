using System.Text.Json.Nodes;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Boosters;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.Events;

/// <summary>The events of the year. Those of guilds have no date; a guild starts them.</summary>
internal sealed class EventTemplates(Tables tables, EventCalendar calendar, BoosterTemplates boosters) : IFeature
{
    private readonly IReadOnlyList<Row> rows = tables.Read<Row>("events");
    private readonly ILookup<string, Reward> rewards = tables.Read<Reward>("event_shop").ToLookup(reward => reward.Set);
    private readonly ILookup<string, Door> doors = tables.Read<Door>("calendar").ToLookup(door => door.Set);

    [Templates("events")]
    public IEnumerable<JsonObject> GetEventTemplates() => rows.Select(Template);

    /// <summary>Whether today is one of its days, or of those after them on which its currency can still be spent.</summary>
    public bool IsInSeason(string id, DateTimeOffset now) =>
        rows.Any(row => row.Id == id && calendar.Yearly(row.Start, row.Days + row.RedeemDays) <= now);

    private JsonObject Template(Row row)
    {
        var template = new JsonObject { ["_id"] = row.Id, ["type"] = row.Type };
        if (row.Start != "guild")
        {
            var start = calendar.Yearly(row.Start, row.Days + row.RedeemDays);
            template["start_date"] = start.ToUnixTimeSeconds();
            template["end_date"] = start.AddDays(row.Days).ToUnixTimeSeconds();
            template["remove_date"] = start.AddDays(row.Days + row.RedeemDays).ToUnixTimeSeconds();
        }
        foreach (var effect in row.Effect) Add(template, effect);
        if ((string?)template["rewards"] is not { } set) return template;
        template["rewards"] = row.Type == "CalendarEvent"
            ? Node(doors[set].Select(door => new { Action = door.Rewards[0], door.Day }))
            : Node(rewards[set].Select(reward => new { reward.Id, Price = reward.PriceEvent, reward.Actions, reward.BuyLimit }));
        return template;
    }

    /// <summary>Plain values belong to the event itself, everything else to one of its lists.</summary>
    private void Add(JsonObject template, Entry effect)
    {
        var list = effect.Type switch
        {
            "" => effect.Text("threshold") is null ? null : "thresholds",
            "bundle" => "boosters",
            _ when effect.Type.EndsWith("Discount") => "discounts",
            _ when effect.Type.EndsWith("Bonus") => "xp_bonuses",
            _ => "animal_variants",
        };
        if (list is null)
        {
            foreach (var value in effect.Values.EnumerateObject()) template[value.Name] = Node(value.Value);
            return;
        }
        if (template[list] is null) template[list] = new JsonArray();
        template[list]!.AsArray().Add(effect.Type == "bundle" ? Bundle(effect) : Node(effect));
    }

    /// <summary>The banner tells how many packs there are, or what is saved.</summary>
    private JsonNode Bundle(Entry bundle)
    {
        var (booster, amount, price) = (bundle.Text("booster_id")!, bundle.Whole("booster_amount"), (long)bundle.Number("price"));
        var banner = bundle.Text("banner");
        return Node(new
        {
            _id = $"{booster}_{amount}",
            BoosterId = booster,
            BoosterAmount = amount,
            Price = (Price)new BalancePrice(price, Currency.Premium),
            BannerType = banner,
            BannerParams = banner == "QuantityDiscount" ? $"amount;{amount}"
                : $"percent;{100 - price * 100 / (amount * boosters.DiamondsFor(booster))}",
        });
    }

    private static JsonNode Node(object value) => JsonNode.Parse(Wire.Write(value))!;

    private sealed record Row(string Id, string Type, string Start, int Days, int RedeemDays, IReadOnlyList<Entry> Effect);

    private sealed record Reward(string Id, string Set, int PriceEvent, int BuyLimit, IReadOnlyList<Entry> Actions);

    private sealed record Door(string Set, int Day, IReadOnlyList<Entry> Rewards);
}
