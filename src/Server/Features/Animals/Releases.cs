/*
 * Lets animals go in return for experience and a tally in the statistics. FreeAnimal takes them
 * from a stack in the warehouse, several at once. FreeHealedAnimal takes healed patients from the
 * park, stores each under the stack name that the client gave and takes it out again at once.
 */
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Animals;

/// <summary>Sets animals free: those of the warehouse, and patients that are well again.</summary>
internal sealed class Releases(Catalogue catalogue, AnimalKind animals, GameConstants constants) : IFeature
{
    private readonly Freeing freeing = new(name => constants[name]);

    [Command]
    public void FreeAnimal(Player player, string id, int amount, string userProductId)
    {
        // The id may be that of a product, whose ConstructionInfo names the species, or that of
        // the species itself.
        var species = animals[catalogue[id].ConstructionInfo?.ObjectId ?? id];
        var animal = player.Get<Stock>().GiveUp(id, userProductId, amount).Info as AnimalUserProductInfo;
        // A stack without details of its own holds plain animals, which count as level 1 and as
        // grown in the tally. The experience is for one animal and is multiplied by the amount
        // below.
        var xp = freeing.Xp(animal?.Level ?? 1, species.PlacementXp, player.Park.State.Type == ParkType.Rehab);
        player.Get<Experience>().Xp += xp * amount;
        player.Get<PlayerStatistics>().Raise(Tallies.Freed(species.Id, animal is { IsBaby: true }, amount));
    }

    /// <summary>Each passes through the warehouse by itself, as it has in the game.</summary>
    [Command]
    public void FreeHealedAnimal(Player player, Dictionary<string, string> productList)
    {
        foreach (var (id, stack) in productList)
        {
            var patient = player.Park.AnimalWith(id);
            // Checked for each patient in its turn, right before that one is stored.
            if (!Healing.IsDischarge(patient.IsHealed, player.Park.State.Type)) throw new Refusal("That is no healed patient.");
            animals.Store(player, new() { [id] = stack });
            player.Get<Stock>().Take(stack, 1, used: false);
            player.Get<Experience>().Xp += freeing.HealedXp(patient.Level, animals[patient.TemplateId].PlacementXp);
            player.Get<PlayerStatistics>().Raise(Tallies.PatientFreed(patient.TemplateId));
        }
    }
}
