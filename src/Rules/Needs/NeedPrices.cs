using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Rules.Needs;

/// <summary>What food and medicine cost.</summary>
public static class NeedPrices
{
    private const float CoinsForDiamond = 250;

    /// <summary>One helping for each of the animals. Where species eat together, all get what the dearest one gets.</summary>
    public static (long Amount, Currency Currency) OfHelping(IReadOnlyList<ICaredAnimal> animals, string need, PriceOptionType option) =>
        Of(animals.Select(animal => animal.NeedOf(need).BasePrice).DefaultIfEmpty().Max(), animals.Count, option);

    /// <summary>A full trough. Each charge feeds a whole enclosure, or one patient at the average of their prices.</summary>
    /// <param name="home">Where it stands.</param>
    /// <param name="troughType">The type of enclosure that it is made for.</param>
    /// <param name="option">The food.</param>
    /// <param name="charging">Says how much it holds.</param>
    public static (long Amount, Currency Currency) OfTrough(ICaredHome home, string troughType, PriceOptionType option, Charging charging)
    {
        if (!home.IsHospital)
        {
            var (amount, currency) = OfHelping(home.Animals, "food", option);
            return (amount * charging.FoodGain(option, rehab: false), currency);
        }
        var average = home.Animals.Where(patient => patient.MayUse(troughType))
            .Select(static patient => (float)patient.NeedOf("food_rehab").BasePrice).DefaultIfEmpty().Average();
        return Of(average, charging.FoodGain(option, rehab: true), option);
    }

    /// <summary>The name of the price for having a need met without doing the work.</summary>
    public static string AtOnce(string need) => need switch
    {
        "play" => "accelerate_playing_base",
        "care" => "accelerate_cleaning_base",
        "food" => "accelerate_feeding_base",
        _ => $"accelerate_animal_need_{need}",
    };

    private static (long, Currency) Of(float basePrice, int times, PriceOptionType option) => option switch
    {
        PriceOptionType.Normal => ((long)MathF.Ceiling(basePrice * times), Currency.Default),
        PriceOptionType.Premium => ((long)MathF.Ceiling(basePrice / CoinsForDiamond) * times, Currency.Premium),
        _ => (0, Currency.Default),
    };
}
