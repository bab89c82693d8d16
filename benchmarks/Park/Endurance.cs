using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.TicketOffice;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Benchmarks.Park;

/// <summary>
/// Lets hours go by in a park while the camera comes and goes, then travels back and forth, and tells what is still in memory on the way.
/// Whoever is stuck or astray is named.
/// </summary>
internal sealed class Endurance(RunningGame game)
{
    private const double FrameLength = 0.1;
    private const int Looks = 10, Journeys = 50;

    /// <summary>In seconds.</summary>
    private const int LongestJourney = 120, Stay = 5;

    /// <summary>From this many cells away all enclosures are in sight.</summary>
    private const int Far = 150;

    public void Live(double hours)
    {
        Weigh("at first");
        var park = ServiceLocator.GetService<IInstanceManager>().Own;
        var visitors = new VisitorWatch(park);
        List<AnimalWatch> animals = [.. park.EntityManager.GetEntities().Select(static thing => thing.GetModule<AnimalMotionModule>())
            .OfType<AnimalMotionModule>().Select(static animal => new AnimalWatch(animal))];
        // Nobody comes to a ticket office whose till is full.
        var office = ServiceLocator.GetService<ITicketOfficeManager>().TicketOffice!.GetModule<BuildingDataProvider>()!;
        var whim = new Random(1);
        for (var minute = 1; minute <= hours * 60; minute++)
        {
            Sight.LookAt(Sight.Homes + new Vector3(whim.Next(-50, 50), 0, whim.Next(-40, 40)), whim.Next(3) == 0 ? Far : whim.Next(20, 70));
            for (var frame = 0; frame < 60 / FrameLength; frame++)
            {
                game.Wait(FrameLength, FrameLength);
                foreach (var animal in animals) animal.Look(FrameLength);
                if (frame % (Looks / FrameLength) == 0) visitors.Look(game.Host.World.Clock.Time);
            }
            new CollectTicketOfficeCommand(office, videoWatched: false).Execute();
            if (minute % 30 == 0) Weigh($"after {minute} minutes");
        }
        var faults = animals.Select(static animal => animal.Fault).OfType<string>().ToList();
        Console.WriteLine(
            $"  {visitors.Visitors.Count} visitors are about, {visitors.Stuck.Count} were stuck; {faults.Count} of {animals.Count} animals went "
            + $"astray{string.Concat(faults.Select(static fault => $"\n  {fault}"))}");
    }

    public void Travel(string elsewhere)
    {
        // Each park takes memory of the graphics driver, too.
        game.Host.DrawsUnseen = true;
        for (var journey = 1; journey <= Journeys; journey++)
        {
            var park = journey % 2 == 1 ? elsewhere : "park_main";
            ServiceLocator.GetService<IMessageBus>().Publish(new SwitchToOwnParkMessage(this, parkTemplateId: park));
            var instances = ServiceLocator.GetService<IInstanceManager>();
            for (var waited = 0; waited == 0 || instances.Switching; waited++)
            {
                if (waited == LongestJourney)
                {
                    Console.WriteLine($"  journey {journey}, to {park}, has no end");
                    return;
                }
                game.Wait(1);
                // Models are loaded beside the frames.
                SpinWait.SpinUntil(static () => Chores.AreDone, TimeSpan.FromSeconds(10));
            }
            game.Wait(Stay);
            if (journey is 1 or 2 || journey % 10 is 9 or 0) Weigh($"after {journey} journeys, in {park}");
        }
    }

    /// <summary>Says what the whole program holds, and how much of it is really in use.</summary>
    public static void Weigh(string when)
    {
        var all = Environment.WorkingSet;
        Console.WriteLine(
            $"  {when}: {all / 1e6:F0} MB, with {GC.GetTotalMemory(forceFullCollection: true) / 1e6:F1} MB of objects in use and "
            + $"{AgentModule.InstanceCount} agents");
    }
}
