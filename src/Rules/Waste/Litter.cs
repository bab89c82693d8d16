using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Simulation;

namespace Halvorn.Fennic.Rules.Waste;

/// <summary>What visitors drop, in hundredths of a piece.</summary>
public static class Litter
{
    /// <summary>The constants that say what one visitor drops in a minute, and how many pieces a park has at most.</summary>
    public const string Rate = "waste_per_minute_per_visitor", Most = "spawned_waste_limit";

    public const int Piece = 100;

    /// <summary>The experience for taking pieces away, without any bonus.</summary>
    public static int Xp(int pieces, Func<string, double> constants) => pieces * (int)constants("xp_per_collected_waste");

    /// <summary>The most that a park has, on its paths and still to come. The hospital stays clean.</summary>
    public static int Limit(ParkType park, float pieces) => park == ParkType.Rehab || !float.IsFinite(pieces) ? 0 : (int)pieces * Piece;

    /// <summary>All litter of a park after more has come.</summary>
    public static double Grown(double litter, double added, int limit) => Math.Min(litter + Math.Max(0, added), limit);

    /// <summary>What comes in a minute with the player there. The one in which he has entered the park brings none.</summary>
    public static int OfMinute(float perVisitor, int visitors, bool justEntered) => justEntered ? 0 : (int)(perVisitor * visitors);

    /// <summary>What was dropped while the player was away.</summary>
    public static int Dropped(float perMinuteAndVisitor, int absentSeconds, int visitors) =>
        Absence.WasAway(absentSeconds) ? (int)MathF.Floor(perMinuteAndVisitor * (absentSeconds / 60) * visitors) : 0;

    /// <summary>How much of what has not gone into bins the cleaners pick up.</summary>
    public static int Swept(int litter, int cleaners, int required) => Staffing.Share(100, cleaners, required) * litter / 100;

    /// <summary>Spreads litter over the bins and empties those that are looked after.</summary>
    /// <param name="contents">The pieces in each bin; changed.</param>
    /// <param name="caps">The pieces that each bin can hold.</param>
    /// <param name="served">How many bins, from the first on, somebody empties.</param>
    /// <param name="litter">What is still to be thrown away.</param>
    public static BinRound FillBins(Span<int> contents, ReadOnlySpan<int> caps, int served, int litter)
    {
        if (contents.IsEmpty) return default;
        var pieces = litter / Piece;
        var (each, rest) = pieces > contents.Length ? Math.DivRem(pieces, contents.Length) : (1, 0);
        int collected = 0, emptied = 0, handled = 0;
        for (var i = 0; i < contents.Length; i++)
        {
            var thrown = 0;
            var left = (litter - handled) / Piece;
            if (i < served)
            {
                if (contents[i] == 0 && left == 0) continue;
                thrown = Math.Min(Math.Min(each + rest, caps[i]), left);
                collected += thrown + contents[i];
                contents[i] = 0;
                emptied++;
            }
            else if (left > 0)
            {
                thrown = Math.Min(Math.Min(each, Math.Max(0, caps[i] - contents[i])), left);
                contents[i] += thrown;
            }
            handled += thrown * Piece;
            rest = Math.Max(0, rest + each - thrown);
        }
        return new BinRound(collected, emptied, handled);
    }
}
