namespace Halvorn.Fennic.Rules.Needs;

/// <summary>How troughs, toys and baths are used up and made ready again.</summary>
/// <param name="constants">The game's numbers by their names.</param>
public sealed class Charging(Func<string, double> constants)
{
    private static readonly string[] Foods = ["free", "normal", "premium"];

    /// <summary>"free", "normal" or "premium".</summary>
    public string FoodIn(ICharged trough) =>
        Foods.FirstOrDefault(food => (int)constants($"feeding_trough_xp_factor_{food}") == trough.XpFactor) ?? Foods[0];

    /// <summary>What staff does with an empty one: troughs get plain food.</summary>
    /// <param name="thing">Is full afterwards.</param>
    /// <param name="feeds">It is a trough.</param>
    /// <param name="rehab">It stands in the Animal Hospital.</param>
    public void Refill(ICharged thing, bool feeds, bool rehab)
    {
        var place = rehab ? "_rehab" : "";
        (thing.Charges, thing.XpFactor) = feeds
            ? ((int)constants($"feeding_trough{place}_charge_gain_free"), (int)constants("feeding_trough_xp_factor_free"))
            : ((int)constants($"enclosure_object{place}_charge_gain"), 1);
    }

    /// <summary>
    /// Animals use it while the player is away. Bought food is eaten up first; everything else staff simply makes ready again.
    /// </summary>
    /// <param name="thing">What they use.</param>
    /// <param name="feeds">It is a trough.</param>
    /// <param name="rehab">It stands in the Animal Hospital.</param>
    /// <param name="bonusPercent">What its kind brings more.</param>
    /// <param name="xp">The experience for the need.</param>
    /// <param name="times">How often they needed it.</param>
    /// <returns>The experience that it makes of that, with what lay there.</returns>
    public int Use(ICharged thing, bool feeds, bool rehab, int bonusPercent, int xp, int times)
    {
        var bought = feeds && FoodIn(thing) != Foods[0];
        if (bought && thing.Charges > times) thing.Charges -= times;
        else Refill(thing, feeds, rehab);
        var factor = bought ? (int)constants("feeding_trough_xp_factor_free") : thing.XpFactor;
        var gained = (xp < 1 ? 0 : NeedXp.ThroughObject(xp, Math.Max(1, factor), bonusPercent)) + thing.Xp;
        thing.Xp = 0;
        return gained;
    }
}
