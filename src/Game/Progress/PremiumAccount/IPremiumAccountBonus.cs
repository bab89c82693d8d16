using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Parks;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>One thing that the premium account brings.</summary>
[JsonConverter(typeof(IPremiumAccountBonusConverter))]
public interface IPremiumAccountBonus
{
    string Icon { get; }
    string DisplayNameAndAmount { get; }
    string DisplayAmount { get; }

    /// <summary>They improve the same thing, by however much.</summary>
    bool Equals(IPremiumAccountBonus other);

    /// <summary>None stands for all.</summary>
    List<ParkType>? ParkTypes { get; }

    bool AppliesToPark(ParkType parkType);

    /// <summary>As the rules reckon with it; none if it changes no number.</summary>
    PremiumBonus? Modifier { get; }
}
