/*
 * Draws a litter from dice that the caller has already rolled once for success, so the order of
 * rolls is part of the result. Draw works out level, colour odds and shine chance once for the
 * pair, CountOf then rolls the number of young, and DrawOne rolls colour and shine for each.
 * Adding, dropping or reordering a roll changes what a stored seed gives.
 */
using Halvorn.Fennic.Rules.Breeding;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Breeding;

/// <summary>Draws the young of a pair: how many, in which colours, and whether one of them shines.</summary>
internal sealed class Births(Tables tables, PlayerModifiers modifiers, GameConstants constants) : IFeature
{
    private readonly Dictionary<string, VariantChance> colours =
        tables.Read<Colour>("variants").ToDictionary(row => row.Id, row => new VariantChance(row.Id, row.RandomChance, row.BreedingChance));

    public IReadOnlyList<Baby> Draw(Player player, Random dice, BreedingProcess pair, SpeciesRow species)
    {
        var (father, mother) = (player.Park.AnimalWith(pair.MaleId), player.Park.AnimalWith(pair.FemaleId));
        // What events promised when they began still counts, however late the player comes to see them.
        var active = modifiers.For(player, earlier: pair.Begun ?? player.Now);
        var level = Offspring.LevelOf(father.Level, mother.Level, (float)constants["max_animal_level"]);
        var odds = Offspring.ColoursOf(
            [.. species.Variants.Select(colour => active.ChancesOf(colours[colour]))], father.VariantId, mother.VariantId);
        var streak = player.Get<PlayerStatistics>()[species.Id + StatisticTypes.TYPE_ANIMAL_SHINY_CHAIN];
        // The streak raises the chance only up to the cap: a base of 50, a streak of 3 at 10 each
        // and a cap of 70 give 70, not 80.
        var shining = Math.Min(
            constants["breeding_shiny_most"], constants["breeding_shiny_chance"] + streak * constants["breeding_shiny_streak_chance"]);
        return [.. Enumerable.Range(0, CountOf(dice, species, active)).Select(_ => DrawOne())];

        Baby DrawOne()
        {
            // The roll walks down the odds: with chances 70 and 30, a roll of 80 leaves 10 and
            // stops at the second colour. The chances must add up to at least Offspring.Certain,
            // or the index runs past the end.
            var (roll, colour) = (dice.Next(Offspring.Certain), 0);
            while (roll >= odds[colour].Chance) roll -= odds[colour++].Chance;
            return new(Catalogue.IdOf(species.Id, odds[colour].Colour), new()
            {
                IsBaby = true, Level = RewardAmounts.LevelOfBaby(level), IsShiny = dice.Next(Offspring.Certain) < shining,
            });
        }
    }

    private static int CountOf(Random dice, SpeciesRow species, ActiveModifiers modifiers)
    {
        var favour = modifiers.FavourFor(species.Id, species.EnclosureType);
        (int Babies, int Chance)[] hopes =
        [
            (2, modifiers.Percent(Perk.Twins)), (3, modifiers.Percent(Perk.Triplets)), (favour?.Babies ?? 1, favour?.Chance ?? 0),
        ];
        // All three hopes are rolled, even those with a chance of 0, and the largest that comes
        // true wins; the appended 1 is the floor.
        return hopes.Where(hope => dice.Next(100) < hope.Chance).Select(hope => hope.Babies).Append(1).Max();
    }

    /// <param name="Product">What it is in the warehouse.</param>
    internal sealed record Baby(string Product, AnimalUserProductInfo Info);

    private sealed record Colour(string Id, uint RandomChance, uint BreedingChance);
}
