using System.Diagnostics;
using Halvorn.Core.Service;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Calls;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Simulation;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Benchmarks.Park;

/// <summary>
/// Reckons what 30 people have done in a day for 150 animals in 30 enclosures and for a park of 1000 things. That took the processor
/// 4 ms in the game and 8 ms on the server. The first time it was 38 and 21 ms in a build that is compiled ahead, as players have it
/// (dotnet publish with PublishReadyToRun), and several times that in any other.
/// </summary>
internal static class Absences
{
    private const int People = 30, Things = 1000, Days = 9;

    private static readonly string[] Professions = ["employee_zookeeper", "employee_gardener", "employee_garbageman"];

    public static void Run()
    {
        var time = new DrivenTime(DateTimeOffset.UtcNow);
        LocalServer server = null!;
        ParkMeasurement.Run(Things, (_, _) => Measure(server, time), ToolUse.Prepare, time, started =>
        {
            server = started;
            Menagerie.MoveIn(server);
            Change(server, player =>
            {
                for (var i = 0; i < People; i++)
                    player.Park.State.EmployeeTeams.Add(new()
                    {
                        Id = ObjectId.New(), EmployeeTeamId = "employee_team_single_zookeeper", ContractTime = player.Now.AddDays(90),
                        Employees = [new() { Id = ObjectId.New(), EmployeeId = Professions[i % Professions.Length] }],
                    });
            });
        });
    }

    private static string Measure(LocalServer server, DrivenTime time)
    {
        var state = ServiceLocator.GetService<ParkSimulator>().GetCurrentParkState();
        var game = Days(() => Time(new UpdateParkSimulationCommand(state).Execute));
        var refresh = server.Services.GetRequiredService<ParkRefresh>();
        var served = Days(() =>
        {
            // What it takes to write that to the disk is another measurement.
            var took = 0.0;
            Change(server, player => took = Time(() => refresh.UpdateParkSimulation(player)));
            return took;
        });
        return $"a day's work of {People} people: {game} in the game, {served} on the server";

        static double Time(Action reckon)
        {
            var start = Stopwatch.GetTimestamp();
            reckon();
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        string Days(Func<double> reckon)
        {
            var took = new List<double>();
            for (var day = 0; day < Absences.Days; day++)
            {
                time.Advance(TimeSpan.FromDays(1).TotalSeconds);
                EpochTime.UpdateNow();
                took.Add(reckon());
            }
            return $"{took[0]:F0} ms the first time and {took.Order().ElementAt(Absences.Days / 2):F1} ms usually";
        }
    }

    private static void Change(LocalServer server, Action<Player> change) =>
        server.Services.GetRequiredService<Switchboard>().Change(turn =>
        {
            change(new Player(turn.Documents, ServiceLocator.GetService<IUserManager>().User.Id.Value!, turn.Now));
            return true;
        });
}
