using Halvorn.Fennic.Rules.Waste;

namespace Halvorn.Fennic.Rules.Employees;

/// <summary>How many people of each profession a park would need.</summary>
/// <param name="constants">The game's numbers by their names.</param>
public sealed class StaffDemand(Func<string, double> constants)
{
    public int Gardeners(int plants) => For(plants, "gardener_plants");

    /// <param name="visitors">As many as the park draws.</param>
    /// <param name="bins">How many pieces each bin holds.</param>
    /// <returns>How many the bins need, and how many the litter that does not fit into them.</returns>
    public (int ForBins, int ForLitter) Cleaners(int visitors, IReadOnlyCollection<int> bins) => Staffing.Cleaners(
        (float)constants(Litter.Rate), visitors, bins.Count, bins.Sum() * Litter.Piece,
        PerDay("garbagemen_wastebins"), PerDay("garbagemen_waste"));

    /// <summary>In the Animal Hospital each patient counts, elsewhere each enclosure.</summary>
    public int Keepers(bool inHospital, int animals, int enclosures) =>
        inHospital ? For(animals, "zookeeper_animals") : For(enclosures, "zookeeper_enclosures");

    public int Doctors(int animals) => For(animals, "doctors_animals");

    private int For(int work, string task) => Staffing.Required(work, PerDay(task));

    /// <summary>How much one of them does a day.</summary>
    private float PerDay(string task) => (float)constants($"simulation_{task}_per_day");
}
