/*
 * Handles litter that is picked up, thrown into a bin or emptied out of one. PendingWaste holds
 * fractions of a piece and bins hold whole pieces, so TakeFromPaths converts. Moving a piece into
 * a bin earns nothing; Reward pays for it when the bin is emptied.
 */
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Simulation;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Progress;
using Halvorn.Fennic.Server.Features.Startup;

namespace Halvorn.Fennic.Server.Features.ParkLife;

/// <summary>Litter on the paths and in the bins.</summary>
internal sealed class Waste(BuildingKind buildings, GameConstants constants, PlayerModifiers modifiers) : IFeature
{
    [Command]
    public void CollectWaste(Player player, int collectedWaste)
    {
        TakeFromPaths(player, collectedWaste);
        Reward(player, collectedWaste);
    }

    /// <summary>A visitor has used a bin.</summary>
    [Command]
    public void AddWasteToBin(Player player, string instanceId)
    {
        var bin = player.Park.BuildingWith(instanceId);
        // Checked before anything moves, so a full bin leaves the litter on the paths.
        if (bin.CurrentWaste >= buildings[bin.TemplateId].WasteCap) throw new Refusal("The bin is full.");
        TakeFromPaths(player, 1);
        bin.CurrentWaste++;
    }

    [Command]
    public void CollectWasteBin(Player player, string instanceId)
    {
        var bin = player.Park.BuildingWith(instanceId);
        // The reward has to read the contents before they are set to 0.
        Reward(player, bin.CurrentWaste);
        bin.CurrentWaste = 0;
    }

    /// <summary>The client may be a piece ahead, as it drops litter between two refreshes.</summary>
    private static void TakeFromPaths(Player player, int pieces)
    {
        var state = player.Park.State;
        state.PendingWaste = Overdraft.Take(state.PendingWaste, pieces * Litter.Piece, Litter.Piece, "litter");
    }

    private void Reward(Player player, int pieces)
    {
        // The constant is cut to a whole number before multiplying, so 2.5 for 4 pieces gives 8.
        // The perk then raises this total, while the statistics count plain pieces.
        player.Get<Experience>().Xp += modifiers.For(player).Raised(Perk.WasteXp, pieces * (int)constants["xp_per_collected_waste"]);
        player.Get<Statistics>().Raise(Tallies.WasteCollected(pieces));
    }
}
