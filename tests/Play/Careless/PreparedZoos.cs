/*
 * Builds whole zoos for a given level in one chain. YoungZoo, GrownZoo and OldZoo call Grown with
 * a level and a number of quarters, and then add money, staff and stock. Grown settles the story
 * through Told, unlocks the land, lays the streets and lists the free tiles. Build uses these up,
 * with buildings first and enclosures after. Unattended comes last, as it changes shops and
 * animals that must already be there.
 */
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server.Content;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Dialogues;
using Halvorn.Fennic.Server.Features.Extensions;
using Halvorn.Fennic.Server.Features.Npcs;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Tasks;
using Halvorn.Tests.Play.Employees;
using Halvorn.Tests.Play.Enclosures;
using Halvorn.Tests.Play.Friends;
using Halvorn.Tests.Play.Guilds;

namespace Halvorn.Tests.Play.Careless;

/// <summary>Zoos as players have them after some weeks or months: land, animals in furnished enclosures, stores, staff and friends.</summary>
internal static class PreparedZoos
{
    /// <summary>Cells on which everything but the smallest things is aligned.</summary>
    private const int Tile = 4;

    /// <summary>Land of 16 by 16 cells along two streets that lead to the market place.</summary>
    private static readonly (string Land, int X, int Y)[] Quarters =
    [
        ("03", 8, 36), ("04", 56, 36), ("05", 24, 52), ("06", 40, 52), ("08", 72, 36), ("10", 56, 52), ("09", 8, 52), ("14", 88, 36),
        ("15", 72, 52), ("21", 104, 36), ("22", 88, 52),
    ];

    extension(PreparedPlayer player)
    {
        public PreparedPlayer YoungZoo() => player.Grown(15, quarters: 4).Coins(30_000).Diamonds(150)
            .Staff("single_gardener").Staff("single_zookeeper")
            .Stock("enclosure_forest_small").Stock("animal_squirrel", 2).Stock("deco_flower_tulip", 5).Stock("building_waste_bin_small");

        public PreparedPlayer GrownZoo() => player.Grown(30, quarters: 7).Coins(150_000).Diamonds(600)
            .Staff("duo_gardener").Staff("single_zookeeper").Staff("single_garbageman")
            .Stock("enclosure_jungle_small").Stock("animal_macaw", 2).Stock("deco_bush_rose_red", 5).Stock("npc_girl")
            .InGuild(GuildMemberRole.Member);

        public PreparedPlayer OldZoo() => player.Grown(45, quarters: Quarters.Length).Coins(900_000).Diamonds(2000)
            .Staff("duo_gardener").Staff("duo_zookeeper").Staff("duo_garbageman")
            .Stock("enclosure_savanna_small").Stock("animal_zebra", 2).Stock("deco_tree_oak", 5).Stock("animal_lion")
            .InGuild();

        // The quarters are taken from the front of the list, so its order decides which land a
        // smaller zoo has.
        private PreparedPlayer Grown(int level, int quarters)
        {
            player.Named("Ada").Level(level).Balance(Currency.Fuel, 300).Told(level).Cleared()
                .Friend("Tilda", points: 3).Friend("Leni");
            // The first two pieces of land come with each of these zoos but add no free tiles, as
            // only Quarters are listed below.
            foreach (var land in (string[])["01", "02", .. Quarters.Take(quarters).Select(static quarter => quarter.Land)])
                player.With(self => player.Feature<LandPurchases>().UnlockParkExtension(self, $"extension_main_{land}", grantExtension: true));

            // Here the street to the north begins, and where the old path leads west, there is another.
            player.With(self => self.Park.Decorations.RemoveAll(static tree => tree.CellX is > 34 and < 44 && tree.CellY > 47));
            // This has to precede the streets: done later, it would also take away the new gravel
            // at x 8 to 24.
            player.With(self => self.Park.Grounds.RemoveAll(static path => path.CellX < 28));
            foreach (var (x, y) in ((int, int)[])[(24, 36), (52, 36), (40, 48)]) player.Place("ground_gravel", x, y);
            var free = new List<(int X, int Y)>();
            // The lowest row of each quarter becomes street and the other three rows stay free,
            // which makes 12 tiles. For (8, 36) gravel lies at y 36 and tiles begin at y 40, 44
            // and 48; four quarters give 48 tiles.
            foreach (var (_, left, bottom) in Quarters.Take(quarters))
                for (var x = left; x < left + 16; x += Tile)
                {
                    player.Place("ground_gravel", x, bottom);
                    for (var y = bottom + Tile; y < bottom + 16; y += Tile) free.Add((x, y));
                }
            return player.Build(level, free).Unattended();
        }

        /// <summary>One of each building that he may have, then a home for each species as long as there is room.</summary>
        private PreparedPlayer Build(int level, List<(int X, int Y)> free)
        {
            // A building that finds no room is left out, since the pattern doesn't match null, and
            // a smaller one further down may still fit.
            foreach (var building in player.Feature<Tables>().Read<Sort>("buildings").Where(row => row.Level <= level && row.Id != "building_ticket_office"))
                if (Take(building) is var (x, y)) player.Place(building.Id, x, y);

            // A lookup gives an empty sequence for an unknown key, so a species whose type has no
            // home at this level is passed over. Of several homes the first in the table is used.
            var homes = player.Feature<Tables>().Read<Home>("enclosures").Where(home => home.Level <= level && home.Parks == "main").ToLookup(static home => home.Type);
            // Take stands last in the condition because it uses up tiles, which must only happen
            // once a home is found.
            foreach (var species in player.Feature<AnimalKind>().Templates.Where(species => species.Level <= level))
                if (homes[species.EnclosureType].FirstOrDefault() is { } home && Take(home) is var (x, y))
                    player.Enclosure(home.Id, x, y, species.Id, $"object_toy_{home.Type}", $"object_trough_{home.Type}", $"object_lair_{home.Type}",
                            $"object_clean_{home.Type}", $"object_deco_{home.Type}_1")
                        .Place<Animal>(species.Id, x + 5, y + 5, static mate => mate.Gender = Gender.Female);
            return player;

            (int X, int Y)? Take(Sort thing)
            {
                // Sizes are rounded up to whole tiles: a width of 9 gives (9 + 3) / 4 = 3 tiles,
                // or 12 cells.
                List<(int X, int Y)> TilesFrom((int X, int Y) corner) =>
                [
                    .. from x in Enumerable.Range(0, (thing.Width + Tile - 1) / Tile)
                       from y in Enumerable.Range(0, (thing.Height + Tile - 1) / Tile)
                       select (corner.X + x * Tile, corner.Y + y * Tile),
                ];
                foreach (var corner in free)
                    if (TilesFrom(corner) is var tiles && tiles.TrueForAll(free.Contains))
                    {
                        // Changing the list inside its own foreach works only because the return
                        // follows at once.
                        free.RemoveAll(tiles.Contains);
                        return corner;
                    }
                return null;
            }
        }

        /// <summary>
        /// What he has left to itself: some of his shops are being built, some of his animals are young, and guests stand about with gifts.
        /// </summary>
        private PreparedPlayer Unattended() => player.Place("npc_grandpa", 0, 0).Place("npc_girl", 0, 0).With(static self =>
        {
            // The index counts shops only. Those at 0, 2 and 4 get times 0, 8 and 16 hours from
            // now, and the odd ones stay as they were placed.
            foreach (var (index, shop) in self.Park.Buildings.Where(static building => building.TemplateId.StartsWith("building_store_")).Index())
                if (index % 2 == 0) shop.CompletionTime = self.Now.AddHours(index * 4);
            // Every fourth animal: number 0 is due now, 4 in four hours, 8 in eight.
            foreach (var (index, animal) in self.Park.Animals.Index())
                if (index % 4 == 0) animal.AdultTime = self.Now.AddHours(index);
            self.Get<GuestBook>().Guests.ForEach(guest => guest.RewardCooldown = self.Now);
        });

        /// <summary>The story up to a level is behind him, and all is open that it opens.</summary>
        private PreparedPlayer Told(int level)
        {
            // The "or" belongs to the pattern and binds tighter than &&, so the level limit holds
            // for both types. Tasks of the level itself are left open.
            var done = player.Feature<TaskTemplates>().Rows.Where(task => task.Level < level && task.Type is TaskType.Task or TaskType.ZazLevel).ToList();
            foreach (var action in done.SelectMany(static task => task.AcceptActions.Concat(task.Rewards)))
                if (action.Type == "UnlockFeatureAction") player.Features(action.Text("feature")!);
                else if (action.Type == "UnlockParkAction") player.Park(action.Text("template_id")!);
            return player.Finished([.. done.Select(static task => task.Id)]).With<StorySeen>(static seen => seen.TutorialFinished = true);
        }
    }

    /// <summary>
    /// Open to inheritance so that Take can serve buildings and homes alike.
    /// </summary>
    private record Sort(string Id, int Level, int Width, int Height);

    private sealed record Home(string Id, string Type, int Level, int Width, int Height, string Parks) : Sort(Id, Level, Width, Height);
}
