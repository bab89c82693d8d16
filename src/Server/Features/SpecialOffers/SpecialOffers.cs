using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Events;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.SpecialOffers;

/// <summary>Sells some things together for a few days of each week, to each player once a time.</summary>
internal sealed class SpecialOffers(Tables tables, EventCalendar calendar, Payments payments, Rewards rewards) : IFeature
{
    /// <summary>Client and server may see the beginning and the end of an offer so far apart.</summary>
    private static readonly TimeSpan Tolerance = TimeSpan.FromSeconds(2);

    private readonly IReadOnlyList<Row> offers = [.. tables.Read<Row>("premium").Where(row => row.Kind == "offer")];

    [Templates("payment")]
    public object GetSpecialOffersConfig() => new
    {
        Bundles = offers.Select(offer => new { _id = offer.Id, offer.Actions, offer.Price, Discount = offer.Data[0].Whole("discount") }),
        Periods = Periods(),
    };

    /// <returns>What the game learns only now: the things with the names that they have here.</returns>
    [Command]
    public object BuySpecialOffer(Player player, string periodId, Price pricePayed)
    {
        var period = Running(player.Now).FirstOrDefault(period => period.Id == periodId) ?? throw new Refusal("The offer is over.");
        if (WasBought(player, period)) throw new Refusal("He has had this offer.");
        var offer = offers.First(offer => offer.Id == period.BundleId);
        payments.TakeAgreed(player, offer.Price, pricePayed);
        player.Get<PlayerStatistics>().Raise(Tallies.SpecialOfferBought(periodId));
        return new { Actions = rewards.GrantInReply(player, offer.Actions) };
    }

    /// <param name="offerId">The id of a bundle, "Any" or "None".</param>
    [Condition]
    public bool SpecialOfferActive(Player player, string? offerId)
    {
        var active = Running(player.Now).FirstOrDefault(period => !WasBought(player, period))?.BundleId;
        return offerId switch { "Any" => active is not null, "None" => active is null, _ => active == offerId };
    }

    private IEnumerable<Period> Running(DateTimeOffset time) =>
        Periods().Where(period => time >= period.StartDate - Tolerance && time < period.EndDate + Tolerance);

    private static bool WasBought(Player player, Period period) => player.Read<PlayerStatistics>()[Counters.SpecialOfferBought(period.Id)] > 0;

    /// <summary>Those of this week and the next, since players stay up late.</summary>
    private IEnumerable<Period> Periods() =>
        from offer in offers
        let days = offer.Data[0].Whole("days")
        let first = calendar.Weekly((DayOfWeek)offer.Data[0].Whole("weekday"), days)
        from start in new[] { first, calendar.At(first.Date.AddDays(7)) }
        select new Period(EventCalendar.IdOf(offer.Id, start), offer.Id, start, calendar.At(start.Date.AddDays(days)));

    private sealed record Period(
        [property: JsonPropertyName("_id")] string Id, string BundleId, DateTimeOffset StartDate, DateTimeOffset EndDate);

    private sealed record Row(string Kind, string Id, Price Price, IReadOnlyList<Entry> Data, IReadOnlyList<Entry> Actions);
}
