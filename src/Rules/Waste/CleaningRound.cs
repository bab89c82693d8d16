using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Simulation;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Rules.Waste;

/// <summary>Visitors use the bins while the player is away, and cleaners empty them and sweep up the rest.</summary>
/// <param name="bins">Those of the park. Without cleaners they fill up.</param>
/// <param name="cleaners">How many are at work.</param>
/// <param name="constants">The game's numbers by their names.</param>
/// <param name="count">Raises the player's statistics.</param>
public sealed class CleaningRound(IReadOnlyList<IBin> bins, int cleaners, Func<string, double> constants, Action<Tally[]> count)
{
    private readonly IBin[] bins = [.. bins.InOrder()];

    /// <summary>How much of what was dropped is gone, in hundredths of a piece.</summary>
    public int Handled { get; private set; }

    /// <param name="litter">What visitors have dropped, in hundredths of a piece.</param>
    /// <param name="visitors">As many as the park draws.</param>
    /// <returns>What goes into the work logs.</returns>
    public List<WorkShare> Walk(int litter, int visitors)
    {
        var caps = bins.Select(static bin => bin.WasteCap).ToArray();
        var (forBins, forLitter) = new StaffDemand(constants).Cleaners(visitors, caps);
        var contents = bins.Select(static bin => bin.CurrentWaste).ToArray();
        var round = Litter.FillBins(contents, caps, Staffing.Share(bins.Length, cleaners, forBins), litter);
        for (var i = 0; i < contents.Length; i++) bins[i].CurrentWaste = contents[i];

        var swept = Litter.Swept(litter - round.Handled, cleaners, forLitter);
        var pieces = swept / Litter.Piece;
        Handled = round.Handled + swept;
        if (round.Collected + pieces > 0) count(Tallies.WasteCollected(round.Collected + pieces));
        return
        [
            .. Staffing.Divide(EmployeeWorkType.Wastebin, cleaners, Litter.Xp(round.Collected, constants), round.Emptied),
            .. Staffing.Divide(EmployeeWorkType.Waste, cleaners, Litter.Xp(pieces, constants), pieces),
        ];
    }
}
