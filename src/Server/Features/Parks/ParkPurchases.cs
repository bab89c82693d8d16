/*
 * Takes a park through two steps in OwnParks: available, which lets BuyPark sell it, and unlocked,
 * which lets the player travel there. Purchases, presents and buildings with a park inside all end
 * in Open. Nothing is laid out here; that waits until the player first enters.
 */
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Unlocking;

namespace Halvorn.Fennic.Server.Features.Parks;

/// <summary>Opens further parks.</summary>
internal sealed class ParkPurchases(ParkTemplates templates, Payments payments, PlayerModifiers modifiers) : IFeature
{
    [Command]
    public void BuyPark(Player player, string templateId)
    {
        var park = templates[templateId];
        var own = player.Get<OwnParks>();
        // Available keeps its entry after a sale, so the look into Unlocked is what stops a second
        // payment.
        if (park.Price is null || !own.Available.Contains(park.Id) || own.Unlocked.Contains(park.Id))
            throw new Refusal($"{park.Id} is not for sale.");
        // Comes before Open, so a payment that throws leaves the park closed.
        payments.Take(player, park.Price.Less(modifiers.For(player).ParkUnlock(park.Type)) with { MinLevel = park.Level });
        Open(player, park);
    }

    /// <param name="grantPark">Whether the park is a present; otherwise it can be bought from now on.</param>
    [Action]
    public void UnlockPark(Player player, string templateId, bool grantPark)
    {
        player.Get<OwnParks>().Available.Add(templates[templateId].Id);
        if (grantPark) Open(player, templates[templateId]);
    }

    /// <summary>A park inside a building opens with it.</summary>
    public void OpenWith(Player player, string building)
    {
        foreach (var park in templates.Inside(building)) UnlockPark(player, park.Id, grantPark: true);
    }

    private static void Open(Player player, ParkRow park)
    {
        player.Get<OwnParks>().Unlocked.Add(park.Id);
        if (park.Feature != "") player.Get<Unlocked>().Features.Add(park.Feature);
    }
}
