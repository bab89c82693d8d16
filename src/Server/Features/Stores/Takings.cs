/*
 * Pays out what has gathered in tills and keeps the visitors' wishes to buy in step with the
 * purchases that the client reports. Collect works for any till: the caller passes the content and
 * the perk, and stores what is left itself. Purchases and wishes given up both lower the park's
 * wishes through EndWishes, but only a purchase also sells something at a store.
 */
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Stores;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.PiggyBank;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Stores;

/// <summary>What visitors leave at stores, until the player collects it.</summary>
internal sealed class Takings(BuildingKind buildings, Payments payments, PlayerModifiers modifiers, PiggyBanks piggyBanks) : IFeature
{
    /// <summary>What client and server may be apart by rounding.</summary>
    private const int Tolerance = 2;

    [Command]
    public void CollectMoneyFromStore(Player player, string buildingInstanceId, int money)
    {
        var till = player.Park.BuildingWith(buildingInstanceId).StoreInfo ?? throw new Refusal("This is no store.");
        till.Money = Math.Min(0, Collect(player, till.Money, money, Perk.StoreMoney));
    }

    [Command]
    public void PerformPurchase(Player player, StoreType purchaseType, string buildingInstanceId)
    {
        // AsStore gives null for a building that is no store, so this one pattern refuses both
        // that and a store still being built.
        if (buildings.AsStore(player.Park.BuildingWith(buildingInstanceId)) is not { UnderConstruction: false } store ||
            !store.Sells(purchaseType))
            throw new Refusal($"There is no {purchaseType} here.");
        // The wish is taken off first, so if that fails nothing is sold.
        EndWishes(player, purchaseType, 1);
        store.SellOnce();
    }

    /// <summary>Visitors have given up on buying something.</summary>
    [Command]
    public void PurchaseExpired(Player player, Dictionary<StoreType, int> expiredCounts)
    {
        foreach (var (type, count) in expiredCounts) EndWishes(player, type, count);
    }

    /// <summary>Empties any till.</summary>
    /// <returns>What is left in it.</returns>
    public double Collect(Player player, double inTill, int asked, Perk perk)
    {
        // The till loses the amount asked, while the perk raises only what the player is paid, so
        // a bonus never comes out of the till.
        var left = Overdraft.Take(inTill, asked, Tolerance, "money in the till");
        payments.Give(player, modifiers.For(player).Raised(perk, asked));
        // Collecting nothing doesn't count as emptying a till and puts nothing in the piggy bank.
        if (asked > 0)
        {
            player.Get<PlayerStatistics>().Raise(Tallies.TillEmptied());
            piggyBanks.Fill(player);
        }
        return left;
    }

    private static void EndWishes(Player player, StoreType type, int count)
    {
        var wishes = player.Park.State.Wishes;
        // Each purchase uses up a fixed share of the wish, so 3 purchases take 3 *
        // Shopping.Purchase. The tolerance is one whole purchase, wider than that for tills.
        wishes[type] = Overdraft.Take(wishes[type], count * Shopping.Purchase, Shopping.Purchase, $"wish for {type}");
    }
}
