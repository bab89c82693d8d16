namespace Halvorn.Fennic.Rules.TreasureChests;

/// <summary>How long a treasure chest takes to fill again, in minutes.</summary>
/// <param name="Base">For the first time.</param>
/// <param name="Increase">What each further opening makes longer.</param>
/// <param name="Most">It never takes longer than this.</param>
public readonly record struct ChestTimes(int Base, int Increase, int Most)
{
    private const string ResetPrice = "treasure_chest_reset_time_base_price_per_hour";
    private const string ResetPricePerHour = "treasure_chest_reset_time_price_per_hour";

    /// <summary>
    /// What a chest begins with that has never stood in a park. Only the player's first is full: otherwise he would sell his for a new one
    /// each time that he has opened it.
    /// </summary>
    /// <param name="openedEver">How often he has opened any.</param>
    public static (long Last, int Opened) Begin(int openedEver, long now) => openedEver > 0 ? (now, openedEver) : (0, 0);

    /// <param name="last">When it was opened last, in seconds, as all times here.</param>
    /// <param name="opened">How often it was opened since its time was last reset.</param>
    public long FullAt(long last, int opened) => last + Math.Min(Base + (long)Increase * opened, Most) * 60;

    /// <summary>The last opening of a chest whose time is reset now: it is full at once.</summary>
    public long OpenedBeforeReset(long now) => now - Base * 60L;

    /// <summary>What it costs in diamonds to have it full at once.</summary>
    public static int PriceToReset(long secondsLeft, Func<string, double> constants) =>
        (int)((float)constants(ResetPrice) + MathF.Floor(secondsLeft / 3600f * (float)constants(ResetPricePerHour)));
}
