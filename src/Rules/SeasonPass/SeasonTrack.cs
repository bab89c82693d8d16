namespace Halvorn.Fennic.Rules.SeasonPass;

/// <summary>How far a player has come in a season.</summary>
public static class SeasonTrack
{
    /// <summary>Game constants: the diamonds for one level, and the percent taken off for several.</summary>
    public const string LevelPrice = "season_pass_levelup_premium", SeveralDiscount = "season_pass_all_level_discount";

    /// <summary>He begins with the first level, whatever it needs.</summary>
    /// <param name="needed">The experience for each level, in their order.</param>
    /// <param name="xp">His own.</param>
    public static int LevelAt(IEnumerable<long> needed, long xp) => Math.Max(1, needed.TakeWhile(level => level <= xp).Count());

    /// <summary>In diamonds.</summary>
    public static long PriceOf(int levels, float levelPrice, float severalDiscount) => levels == 1
        ? (long)levelPrice : (long)MathF.Ceiling(levelPrice * levels * (1 - severalDiscount / 100));
}
