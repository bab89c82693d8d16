/*
 * Chooses the class for a bonus read from JSON; the attribute on IPremiumAccountBonus brings
 * Newtonsoft here.
 */
using Halvorn.Fennic.App.Json;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>Makes the bonus that "type" names.</summary>
public sealed class IPremiumAccountBonusConverter : JsonCreationConverter<IPremiumAccountBonus>
{
    /// <summary>
    /// The name must match the class exactly, so renaming a class changes what is accepted, and a
    /// new bonus needs its own case. A missing type throws as well.
    /// </summary>
    protected override IPremiumAccountBonus Create(Type objectType, JObject jObject) => (string?)jObject["type"] switch
    {
        nameof(PremiumAccountBalanceBonus) => new PremiumAccountBalanceBonus(),
        nameof(PremiumAccountBreedingBonus) => new PremiumAccountBreedingBonus(),
        nameof(PremiumAccountDurationBonus) => new PremiumAccountDurationBonus(),
        nameof(PremiumAccountXpBonus) => new PremiumAccountXpBonus(),
        nameof(DailyActionBonus) => new DailyActionBonus(),
        var other => throw new JsonSerializationException($"There is no premium bonus \"{other}\"."),
    };
}
