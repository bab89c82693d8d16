/*
 * Turns a "bundle" entry of an event into an offer of several packs, with an id made of booster
 * and amount, and a banner text.
 */
using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Boosters;
using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Events;

/// <summary>Several card packs at once. The banner tells how many there are, or what is saved.</summary>
internal sealed record BoosterBundle(
    [property: JsonPropertyName("_id")] string Id, string BoosterId, int BoosterAmount, Price Price, string BannerType, string BannerParams)
{
    public static BoosterBundle Of(Entry bundle, BoosterTemplates boosters)
    {
        var (booster, amount, price) = (bundle.Text("booster_id")!, bundle.Whole("booster_amount"), (long)bundle.Number("price"));
        var banner = bundle.Text("banner")!;
        // The saving is rounded down: 3 packs of 40 diamonds for 100 cost 83.3 percent of 120,
        // which becomes 84, so the banner says "percent;16".
        return new(
            $"{booster}_{amount}", booster, amount, new BalancePrice(price, Currency.Premium), banner,
            banner == "QuantityDiscount" ? $"amount;{amount}"
                : $"percent;{100 - Math.Ceiling(price * 100m / (amount * boosters.DiamondsFor(booster)))}");
    }
}
