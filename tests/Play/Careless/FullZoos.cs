/*
 * Turns a prepared zoo into one with plenty in stock and many times about to run out. FullZoo
 * starts from OldZoo or GrownZoo, opens features and parks, fills the warehouse by chance and ends
 * with Due, which moves the times of what already stands in the park. Both draw from the Random
 * that the caller passes in, so an added draw shifts the ones after it and gives another zoo for
 * the same seed.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Breeding;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.SeasonPass;
using Halvorn.Tests.Play.Animals;
using Halvorn.Tests.Play.Employees;
using Halvorn.Tests.Play.Friends;
using Halvorn.Tests.Play.Guilds;
using Halvorn.Tests.Play.PremiumAccount;
using Halvorn.Tests.Play.Rehab;

namespace Halvorn.Tests.Play.Careless;

/// <summary>Zoos with something of everything, in which everything is about to fall due.</summary>
internal static class FullZoos
{
    extension(PreparedPlayer player)
    {
        public PreparedPlayer FullZoo(Random whim, bool old)
        {
            if (old) player.OldZoo();
            else player.GrownZoo();
            player.Features([.. Enum.GetNames<UnlockableFeature>().Select(static feature => feature.ToLowerInvariant())]);
            foreach (var park in player.Feature<ParkTemplates>().Ids) player.Park(park);
            player.Premium(whim.Next(2, 9), "pma_tier_bronze", TimeSpan.FromHours(whim.Next(1, 100)));
            player.Balance(Currency.Dust, 2000).Balance(Currency.Stamp, 30).Balance(Currency.Season_pass, 300).Stock("booster_key", 9);
            player.Friend("Amara", points: 9).Friend("Bruno");
            // Ids are grouped by their first three parts, so "deco_bush_rose_red" counts as
            // "deco_bush_rose". Goods up to level 45 are taken whatever the level of the zoo.
            var goods = player.Feature<Catalogue>().All.Where(product => product.MinLevel <= 45).GroupBy(static product => string.Join('_', product.Id.Split('_').Take(3))).ToArray();
            // GetItems may draw a group more than once, so at most 60 groups are stocked, with one
            // to eleven pieces for each draw.
            foreach (var sort in whim.GetItems(goods, 60))
                player.Stock(whim.GetItems(sort.ToArray(), 1)[0].Id, whim.Next(1, 12));
            return player.Due(whim);
        }

        /// <summary>Much is about to be ready.</summary>
        public PreparedPlayer Due(Random whim) => player.With(self =>
        {
            var park = self.Park;
            // From ten minutes ago to just under fifteen minutes ahead, drawn anew at each call,
            // so some things are already due.
            DateTimeOffset Soon() => self.Now.AddSeconds(whim.Next(-600, 900));
            foreach (var home in park.Enclosures)
                if (park.Animals.Exists(animal => animal.EnclosureInstanceId == home.Id))
                {
                    if (whim.Next(2) == 0) home.FoodTime = Soon();
                    if (whim.Next(2) == 0) home.CareTime = Soon();
                    if (whim.Next(2) == 0) home.PlayTime = Soon();
                }
            foreach (var animal in park.Animals.Where(static animal => animal.AdultTime is not null))
                if (whim.Next(2) == 0) animal.AdultTime = Soon();
            foreach (var house in park.Buildings)
            {
                // Only a time that is set is moved; a house without one doesn't get one.
                if (house.CompletionTime is not null && whim.Next(2) == 0) house.CompletionTime = Soon();
                foreach (var upgrade in house.Upgrades) if (upgrade.CompletionTime > self.Now) upgrade.CompletionTime = Soon();
                foreach (var slot in house.BreedingSlots ?? [])
                {
                    if (slot.CurrentBreeding is { } pair) pair.BreedingTime = Soon();
                    if (slot.CleaningTime is not null) slot.CleaningTime = Soon();
                }
            }
            foreach (var debris in park.Debris.Where(static debris => debris.Time is not null)) debris.Time = Soon();
            // About a third of the teams, from one minute to 3999 seconds ahead and so never in
            // the past.
            foreach (var team in park.State.EmployeeTeams) if (whim.Next(3) == 0) team.ContractTime = self.Now.AddSeconds(whim.Next(60, 4000));
        });
    }
}
