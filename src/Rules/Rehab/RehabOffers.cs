namespace Halvorn.Fennic.Rules.Rehab;

/// <summary>How long the Animal Hospital offers its patients, and what it costs not to wait for others.</summary>
/// <param name="constants">The game's numbers by their names.</param>
public sealed class RehabOffers(Func<string, double> constants)
{
    /// <summary>In seconds.</summary>
    public long Duration => (long)constants("rehab_shop_offer_duration");

    /// <summary>An offer may run out while the player is asked, who then has another minute.</summary>
    public static bool IsStillOpen(long secondsLeft) => secondsLeft >= -60;

    /// <summary>In diamonds.</summary>
    public uint RerollCost(long secondsLeft)
    {
        var perDiamond = (float)constants("rehab_shop_reroll_cost_seconds_per_coin");
        if (perDiamond <= 0) throw new InvalidDataException("A diamond has to be worth some seconds of an offer.");
        return (uint)Math.Clamp((int)MathF.Ceiling(secondsLeft / perDiamond), 0, (int)MathF.Round(Duration / perDiamond));
    }
}
