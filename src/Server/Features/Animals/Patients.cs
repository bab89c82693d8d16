/*
 * Brings the health of patients up until they count as healed. Treat does it step by step, one met
 * need at a time, while InstantHealed jumps to the target for diamonds and ends a baby's growing
 * too. Both turn away animals that are healed already and end in Cure, so a cure is tallied once.
 */
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Animals;

/// <summary>Lets the animals of the Animal Hospital get well, by care or for diamonds.</summary>
internal sealed class Patients(GameConstants constants, Payments payments, Nursery nursery) : IFeature
{
    private readonly Healing healing = new(name => constants[name]);

    /// <summary>A need of an animal has been met. Only patients have those that end in "_rehab".</summary>
    public void Treat(Player player, Animal animal, string need)
    {
        // Other needs of the same animal come through here too and leave its health alone.
        if (animal.IsHealed || !need.EndsWith("_rehab", StringComparison.Ordinal)) return;
        animal.Health = healing.After(animal.Health, need);
        if (healing.IsWell(animal.Health)) Cure(player, animal);
    }

    [Command]
    public void InstantHealed(Player player, string instanceId, Price pricePayed)
    {
        var patient = player.Park.AnimalWith(instanceId);
        if (player.Park.State.Type != ParkType.Rehab || patient.IsHealed) throw new Refusal("That is no patient.");
        // Only a baby still growing adds the price of growing up. A grown animal has no time, and
        // comparing null gives false, so it adds 0.
        var growUp = patient.AdultTime >= player.Now ? nursery.GrowUpPrice(player).Amount : 0;
        payments.TakeAgreed(player, new BalancePrice(healing.InstantPrice(patient.Health, growUp), Currency.Premium), pricePayed);
        (patient.Health, patient.AdultTime) = (healing.Target, null);
        Cure(player, patient);
    }

    private static void Cure(Player player, Animal patient)
    {
        patient.IsHealed = true;
        player.Get<PlayerStatistics>().Raise(Tallies.PatientCured(patient.TemplateId));
    }
}
