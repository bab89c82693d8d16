namespace Halvorn.Fennic.Rules.Needs;

/// <summary>How troughs, toys and baths are used up and made ready again.</summary>
/// <param name="constants">The game's numbers by their names.</param>
public sealed class Charging(Func<string, double> constants)
{
    /// <summary>How often a toy or a bath can be used.</summary>
    /// <param name="rehab">It is made for the Animal Hospital.</param>
    public int Gain(bool rehab) => (int)constants($"enclosure_object{Place(rehab)}_charge_gain");

    /// <summary>How many helpings of a food a trough holds.</summary>
    public int FoodGain(PriceOptionType food, bool rehab) => (int)constants($"feeding_trough{Place(rehab)}_charge_gain_{Name(food)}");

    public int XpFactor(PriceOptionType food) => (int)constants($"feeding_trough_xp_factor_{Name(food)}");

    public PriceOptionType FoodIn(ICharged trough) =>
        Enum.GetValues<PriceOptionType>().FirstOrDefault(food => XpFactor(food) == trough.XpFactor);

    /// <summary>Food is thrown away when another species moves in. Where species share a home, they share the food.</summary>
    /// <param name="filledFor">The species for which the trough was filled, if it ever was.</param>
    /// <param name="home">Where it stands.</param>
    public static bool IsStale(string? filledFor, ICaredHome home) => home is { Animals: [var first, ..], IsHospital: false }
        && filledFor != first.Species && (!home.IsShared || string.IsNullOrEmpty(filledFor));

    /// <summary>What staff does with an empty one: troughs get plain food.</summary>
    public void Refill(CareObject empty) => (empty.Thing.XpFactor, empty.Thing.Charges) = empty.Feeds
        ? (XpFactor(PriceOptionType.Free), FoodGain(PriceOptionType.Free, empty.Rehab))
        : (1, Gain(empty.Rehab));

    /// <summary>
    /// Animals use it while the player is away. Bought food is eaten up first, and is worth as much as if he were there; everything else
    /// staff simply makes ready again.
    /// </summary>
    /// <param name="used">What they use.</param>
    /// <param name="species">Who they are.</param>
    /// <param name="xp">The experience for the need.</param>
    /// <param name="helpings">How many they take of bought food.</param>
    /// <returns>The experience that it makes of that, with what lay there.</returns>
    public int Use(CareObject used, string species, int xp, int helpings)
    {
        var thing = used.Thing;
        var bought = used.Feeds && thing.Charges > 0 && FoodIn(thing) != PriceOptionType.Free;
        var factorOfFood = thing.XpFactor;
        if (bought && thing.Charges > helpings) thing.Charges -= helpings;
        else
        {
            Refill(used);
            if (used.Feeds) thing.FilledFor = species;
        }
        var factor = bought ? factorOfFood : thing.XpFactor;
        var gained = (xp < 1 ? 0 : NeedXp.ThroughObject(xp, Math.Max(1, factor), used.BonusPercent)) + thing.Xp;
        thing.Xp = 0;
        return gained;
    }

    private static string Place(bool rehab) => rehab ? "_rehab" : "";

    private static string Name(PriceOptionType food) => food.ToString().ToLowerInvariant();
}
