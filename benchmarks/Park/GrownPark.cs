using Halvorn.Core.Service;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Calls;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Enclosures.Decorations;
using Halvorn.Fennic.Server.Features.Enclosures.Objects;
using Halvorn.Fennic.Server.Features.Parks;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Benchmarks.Park;

/// <summary>
/// A park that has grown for months: 3,000 things along its streets, 150 animals in 30 furnished enclosures, 30 people who work there,
/// and 200 visitors.
/// </summary>
internal static class GrownPark
{
    /// <summary>Another park that is the player's.</summary>
    public const string Elsewhere = "park_terra";

    private const int Homes = 30, Mates = 5, Visitors = 200, People = 30;

    private static readonly string[] Professions = ["employee_zookeeper", "employee_gardener", "employee_garbageman"];

    /// <summary>Its plan takes the place of the first park's, and it is so popular that it draws all visitors.</summary>
    /// <param name="content">The server's.</param>
    public static void Plan(string content)
    {
        ToolUse.Prepare(content);
        File.WriteAllLines(Path.Combine(content, "tables", "popularity.tsv"), ["visitors\tneeded_popularity", "1\t0", $"{Visitors}\t1"]);
        GrownPlan.Write(Path.Combine(content, "parks", "park_main.txt"), Homes);
    }

    /// <summary>Brings in animals and staff. The player has been there before.</summary>
    public static void Populate(LocalServer server) => server.Services.GetRequiredService<Switchboard>().Change(turn =>
    {
        var player = new Player(turn.Documents, ServiceLocator.GetService<IUserManager>().User.Id.Value!, turn.Now);
        player.Get<OwnParks>().Unlocked.Add(Elsewhere);
        MoveIn(player, server.Services);
        for (var i = 0; i < People; i++)
            player.Park.State.EmployeeTeams.Add(new()
            {
                Id = ObjectId.New(), EmployeeTeamId = "employee_team_single_zookeeper", ContractTime = player.Now.AddDays(90),
                Employees = [new() { Id = ObjectId.New(), EmployeeId = Professions[i % Professions.Length] }],
            });
        return true;
    });

    /// <summary>Species after species, each in the smallest home that has room for five, where nobody needs anything for a day.</summary>
    private static void MoveIn(Player player, IServiceProvider services)
    {
        var (animals, enclosures) = (Kind<AnimalKind>(), Kind<EnclosureKind>());
        var pairs = (from species in animals.Templates
            let home = enclosures.Templates.FirstOrDefault(home => home.Type == species.EnclosureType
                && home.Space >= Mates * species.NeededSpace && home.Width <= GrownPlan.Spacing - GrownPlan.Street)
            where home?.Type is "grass" or "steppe" or "forest" or "mountain" or "jungle" or "savanna" or "ice"
            select (species, home)).ToList();
        for (var i = 0; i < Homes; i++)
        {
            var ((species, sort), (x, y)) = (pairs[i % pairs.Count], GrownPlan.CornerOf(i));
            var home = enclosures.Place(player, player.Park, sort.Id, x, y, 0);
            home.FoodTime = home.CareTime = home.PlayTime = player.Now.AddDays(1);
            foreach (var (thing, right, back) in new[] { ("trough", 1, 1), ("toy", 4, 4), ("clean", 1, 5) })
                Kind<EnclosureObjectKind>().Place(player, player.Park, $"object_{thing}_{sort.Type}", x + right, y + back, 0)
                    .EnclosureInstanceId = home.Id;
            Kind<EnclosureDecoKind>().Place(player, player.Park, $"object_deco_{sort.Type}_1", x + 6, y + 1, 0)
                .EnclosureInstanceId = home.Id;
            for (var mate = 0; mate < Mates; mate++)
                animals.Place(player, player.Park, species.Id, x + 1 + mate, y + 3, 0).EnclosureInstanceId = home.Id;
        }

        T Kind<T>() where T : class => services.GetRequiredService<T>();
    }
}
