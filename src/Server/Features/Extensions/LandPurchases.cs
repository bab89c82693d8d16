/*
 * Opens new land in the player's park, either sold for a price or unlocked by an action. Both ways
 * end in Extend, which moves the id from AvailableExtensions to UnlockedExtensions, refits the
 * meadow and paints any forced terrain. A purchase needs the id on offer first, and only a
 * purchase strews debris. An unlock that is no present merely puts the land on offer.
 */
using Halvorn.Core.Cells;
using Halvorn.Fennic.Rules.Extensions;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Debris;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Terrain;

namespace Halvorn.Fennic.Server.Features.Extensions;

/// <summary>Sells the land by which a park grows, with the debris that lies on it.</summary>
internal sealed class LandPurchases(
    ParkTemplates parks, Payments payments, PlayerModifiers modifiers, DebrisKind debris, EnclosureContents enclosures) : IFeature
{
    [Command]
    public object BuyExtension(Player player, string extensionId, Price pricePayed)
    {
        var park = player.Park;
        var state = park.State;
        var land = parks.ExtensionsOf(state.TemplateId).FirstOrDefault(land => land.Id == extensionId);
        if (land is null || !state.AvailableExtensions.Contains(land.Id) || state.UnlockedExtensions.Contains(land.Id))
            throw new Refusal($"The land \"{extensionId}\" is not for sale.");
        // IsOwned below counts a cell only if an unlocked extension covers it, so land outside the
        // table connects nothing.
        if (LandSale.NeedsConnection(state.Type) && !LandSale.IsConnected(land.CellX, land.CellY, land.Width, land.Height, IsOwned))
            throw new Refusal($"{land.Id} doesn't border on the park.");

        // Land without a price starts from 0. The player's modifiers are applied first, and the
        // row's level goes along as MinLevel.
        var price = (land.Price ?? new BalancePrice(0)).Less(modifiers.For(player).ParkExtension(state.Type));
        // Taken before Extend, so that an exception here leaves the park's lists and terrain as
        // they were.
        payments.TakeAgreed(player, price with { MinLevel = land.Level }, pricePayed);
        Extend(park, land);
        player.Get<PlayerStatistics>().Raise(Tallies.ExtensionBought(state.TemplateId));
        return new { NewDebris = debris.Strew(player, park, land) };

        bool IsOwned(int x, int y) =>
            parks.ExtensionsOf(state.TemplateId).Any(other => other.Covers(x, y) && state.UnlockedExtensions.Contains(other.Id));
    }

    /// <param name="grantExtension">The land is a present, and free of debris; otherwise it can be bought from now on.</param>
    [Action]
    public void UnlockParkExtension(Player player, string extensionId, bool grantExtension = false)
    {
        var park = player.Park;
        var land = parks.ExtensionsOf(park.State.TemplateId).FirstOrDefault(land => land.Id == extensionId);
        // Unknown or already unlocked land is passed over without a refusal, so granting the same
        // piece twice counts once.
        if (land is null || park.State.UnlockedExtensions.Contains(land.Id)) return;
        if (grantExtension)
        {
            Extend(park, land);
            player.Get<PlayerStatistics>().Raise(Tallies.ExtensionGranted(park.State.TemplateId));
        }
        else if (!park.State.AvailableExtensions.Contains(land.Id)) park.State.AvailableExtensions.Add(land.Id);
    }

    private void Extend(Park park, ExtensionRow land)
    {
        park.State.AvailableExtensions.Remove(land.Id);
        park.State.UnlockedExtensions.Add(land.Id);
        enclosures.FitMeadowToLand(park);
        ForceTerrain(park.State, land);
    }

    /// <summary>The game counts it among what is painted, so the next stroke of the brush would have to pay for it otherwise.</summary>
    private static void ForceTerrain(ParkState state, ExtensionRow land)
    {
        if (land.OverrideTerrain is not { } forced) return;

        var stored = state.Terrain ??= [];
        var map = new TerrainMap(usual: "").Paint(stored);
        // Gathers the terrains whose cells may differ, so that the others keep their stored form.
        // Forcing A over cells of B repacks both, and drops B if it has no cell left elsewhere.
        var changed = new HashSet<string> { forced };
        foreach (var cell in new CellSet(land.CellX, land.CellY, land.Width, land.Height))
        {
            // Read before the next line overwrites it, or the old terrain would keep these cells
            // in storage.
            changed.Add(map[(cell.X, cell.Y)]);
            map[(cell.X, cell.Y)] = forced;
        }
        foreach (var terrain in changed)
            if (map.CellsOf(terrain) is { Count: > 0 } cells) stored[terrain] = TerrainMap.Pack(cells);
            else stored.Remove(terrain);
    }
}
