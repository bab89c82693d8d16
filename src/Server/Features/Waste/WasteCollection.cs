/*
 * Moves litter from the paths into bins, and takes it out of either. Litter on the paths is a
 * single amount in the park's PendingWaste, while a bin counts whole pieces. PickUp and Empty do
 * the taking and the statistics for player and cleaner alike; the commands differ in who gets the
 * experience, which goes to the player with his bonus or into the cleaner's log without it.
 */
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Waste;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Employees;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Waste;

/// <summary>Takes litter from the paths and out of the bins, by the player's hand or a cleaner's.</summary>
internal sealed class WasteCollection(BuildingKind buildings, EmployeeTeams teams, GameConstants constants, PlayerModifiers modifiers)
    : IFeature
{
    /// <summary>A bonus is rounded for each piece, as they were picked up one by one.</summary>
    [Command]
    public void CollectWaste(Player player, int collectedWaste)
    {
        // Picking up comes first, so a refusal there brings no experience.
        PickUp(player, collectedWaste);
        // If a piece's experience of 3 is raised to 4, five pieces bring 20.
        player.Get<Experience>().Xp += collectedWaste * modifiers.For(player).Raised(Perk.WasteXp, XpOf(1));
    }

    [Command]
    public void EmployeeCollectWaste(Player player, string employeeInstanceId)
    {
        teams.Worker(player.Park, EmployeeType.Garbageman, employeeInstanceId).Log(EmployeeWorkType.Waste, 1, XpOf(1));
        PickUp(player, 1);
    }

    /// <summary>A visitor has used a bin.</summary>
    [Command]
    public void AddWasteToBin(Player player, string instanceId)
    {
        var bin = player.Park.BuildingWith(instanceId);
        // A bin with a cap of 20 still takes a piece at 19 and refuses at 20.
        if (bin.CurrentWaste >= buildings[bin.TemplateId].WasteCap) throw new Refusal("The bin is full.");

        // The piece leaves the paths before it enters the bin, so a refusal leaves the bin
        // unchanged. It isn't tallied as collected until the bin is emptied.
        TakeFromPaths(player, 1);
        bin.CurrentWaste++;
    }

    /// <summary>
    /// Here the bonus is applied once, to the experience for the whole content, and not piece by
    /// piece as in CollectWaste. An empty bin is not refused.
    /// </summary>
    [Command]
    public void CollectWasteBin(Player player, string instanceId) =>
        player.Get<Experience>().Xp += modifiers.For(player).Raised(Perk.WasteXp, XpOf(Empty(player, instanceId)));

    [Command]
    public void EmployeeCollectWasteBin(Player player, string instanceId, string employeeInstanceId)
    {
        // The cleaner is looked up before the bin is emptied, since the litter is gone after that.
        var cleaner = teams.Worker(player.Park, EmployeeType.Garbageman, employeeInstanceId);
        var pieces = Empty(player, instanceId);
        if (pieces == 0) throw new Refusal("The bin is empty.");

        // The work counts as one bin, however full it was, but the experience follows the pieces:
        // 7 pieces are logged as 1 and XpOf(7).
        cleaner.Log(EmployeeWorkType.Wastebin, 1, XpOf(pieces));
    }

    private static void PickUp(Player player, int pieces)
    {
        TakeFromPaths(player, pieces);
        player.Get<PlayerStatistics>().Raise(Tallies.WasteCollected(pieces));
    }

    /// <returns>The pieces that were in it.</returns>
    private static int Empty(Player player, string binId)
    {
        // The assignment below reads the old count before it writes 0, so pieces keeps what was in
        // the bin.
        var bin = player.Park.BuildingWith(binId);
        (var pieces, bin.CurrentWaste) = (bin.CurrentWaste, 0);
        player.Get<PlayerStatistics>().Raise(Tallies.WasteCollected(pieces));
        return pieces;
    }

    /// <summary>
    /// Litter asks for the constants it needs by name, so the experience for a piece is set in the
    /// game's constants.
    /// </summary>
    private int XpOf(int pieces) => Litter.Xp(pieces, name => constants[name]);

    /// <summary>The client may be a piece ahead, as it drops litter between two refreshes.</summary>
    private static void TakeFromPaths(Player player, int pieces)
    {
        var state = player.Park.State;
        // Pieces are turned into the unit of PendingWaste first; the single Litter.Piece after
        // that is the one piece by which the client may be ahead.
        state.PendingWaste = Overdraft.Take(state.PendingWaste, (double)pieces * Litter.Piece, Litter.Piece, "litter");
    }
}
