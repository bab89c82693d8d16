namespace Halvorn.Fennic.Rules.Animals;

/// <summary>The experience for setting an animal free.</summary>
/// <param name="constants">The game's numbers by their names.</param>
public sealed class Freeing(Func<string, double> constants)
{
    /// <param name="placementXp">What placing it brings.</param>
    /// <param name="inHospital">It leaves from the Animal Hospital.</param>
    public int Xp(int level, int placementXp, bool inHospital = false)
    {
        var usual = (int)MathF.Floor(Factor("animal_free_xp_factor") * placementXp);
        var xp = Round(usual + Factor("animal_level_free_xp_factor") * (Math.Max(1, level) - 1) / 100 * usual);
        return inHospital ? Round(Factor("rehab_free_animal_xp_factor") * xp) : xp;
    }

    /// <summary>For a patient that is well again and goes straight back to the wild.</summary>
    public int HealedXp(int level, int placementXp) =>
        (int)MathF.Floor((Factor("rehab_free_healed_xp_factor") + 100) / 100 * Xp(level, placementXp));

    private float Factor(string name) => (float)constants(name);

    private static int Round(float value) => (int)MathF.Round(value, MidpointRounding.ToEven);
}
