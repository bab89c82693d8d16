using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Rules.Animals;

/// <summary>How a patient of the Animal Hospital gets well.</summary>
/// <param name="constants">The game's numbers by their names.</param>
public sealed class Healing(Func<string, double> constants)
{
    public const string TargetKey = "rehab_target_health_amount";

    public int Target => (int)constants(TargetKey);

    /// <summary>Whether an animal that leaves a park is a patient who may go home.</summary>
    public static bool IsDischarge(bool healed, ParkType park) => healed && park == ParkType.Rehab;

    public bool IsWell(int health) => health >= Target;

    /// <param name="need">What has been seen to, such as "food_rehab".</param>
    public int After(int health, string need) => health + (int)constants($"{need.ToLowerInvariant()}_healing_amount");

    /// <summary>In diamonds, for the health that is missing.</summary>
    /// <param name="growUpPrice">For a baby, which grows up by it; otherwise 0.</param>
    public long InstantPrice(int health, long growUpPrice)
    {
        var (price, target) = ((float)constants("rehab_instant_heal_price"), (float)constants(TargetKey));
        return Math.Max(0, (long)MathF.Ceiling(price * ((target - health) / target))) + growUpPrice;
    }
}
