using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Motion.Geometry;
using Halvorn.Fennic.Motion.Stages;
using Halvorn.Fennic.Park.Instances;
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
/// Keeps 150 animals in 30 furnished enclosures, and tells what they add to a frame when all are in sight, and whether any goes astray in
/// hours on a driven clock while the camera comes and goes. What garbage there is comes of the bubbles that pop up over those at a toy
/// or a trough.
/// </summary>
internal sealed class Menagerie(Host host, DrivenTime time)
{
    private const int Homes = 30, HomesInRow = 6, Spacing = 14, Mates = 5, Left = 60, Front = 30;
    private const float FrameLength = 1f / 30;

    /// <summary>Seconds in sight in which an animal is out of a thing again, and in which it gets a cell further.</summary>
    private const int TimeToGetOut = 3, TimeToGetOn = 300;

    /// <summary>From this many cells away all enclosures are in sight.</summary>
    private const int Far = 150;

    private static readonly Vector3 Middle = new(Left + HomesInRow * Spacing / 2, 0, Front + Homes / HomesInRow * Spacing / 2);

    private readonly DrivenPlayer player = new(host, time);
    private readonly IEntityManager park = ServiceLocator.GetService<IInstanceManager>().Own.EntityManager;

    public static void Run(double hours)
    {
        var time = new DrivenTime(DateTimeOffset.UtcNow);
        ParkMeasurement.Run(0, (host, _) => new Menagerie(host, time).Measure(hours), ToolUse.Prepare, time, MoveIn);
    }

    /// <summary>Species after species, each in the smallest home that has room for five, where nobody needs anything for a day.</summary>
    public static void MoveIn(LocalServer server) => server.Services.GetRequiredService<Switchboard>().Change(turn =>
    {
        var player = new Player(turn.Documents, ServiceLocator.GetService<IUserManager>().User.Id.Value!, turn.Now);
        var (animals, enclosures) = (Kind<AnimalKind>(), Kind<EnclosureKind>());
        var pairs = (from species in animals.Templates
            let home = enclosures.Templates.FirstOrDefault(home =>
                home.Type == species.EnclosureType && home.Space >= Mates * species.NeededSpace && home.Width < Spacing)
            where home?.Type is "grass" or "steppe" or "forest" or "mountain" or "jungle" or "savanna" or "ice"
            select (species, home)).ToList();
        for (var i = 0; i < Homes; i++)
        {
            var ((species, sort), x, y) = (pairs[i % pairs.Count], Left + i % HomesInRow * Spacing, Front + i / HomesInRow * Spacing);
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
        return true;

        T Kind<T>() where T : class => server.Services.GetRequiredService<T>();
    });

    private static void LookAt(Vector3 place, float distance)
    {
        var camera = ParkInputComponent.Instance.CameraComponent;
        camera.Rig.Position += place - camera.Transform.Forward * distance - camera.Transform.Position;
    }

    private string Measure(double hours)
    {
        List<Watch> animals = [.. park.GetEntities().Select(static thing => thing.GetModule<AnimalMotionModule>())
            .OfType<AnimalMotionModule>().Select(static animal => new Watch(animal))];
        player.WaitUntil(() => animals.TrueForAll(static animal => animal.Motion.Animator?.Skeleton is not null), 120);
        // The start ends by putting the camera back. Each animal makes its jobs, clips and bubble when it first needs them.
        for (var second = 0; second < 600; second++)
        {
            LookAt(Middle, Far);
            player.Wait(1);
        }
        var (seen, busy) = (animals.Count(static animal => !animal.Motion.Cull), MeasureFrames());
        var endurance = Endure(animals, hours);
        park.RemoveEntities([.. animals.Select(static animal => animal.Motion.Owner)]);
        LookAt(Middle, Far);
        player.Wait(1);
        var empty = MeasureFrames();
        return $"{seen} animals in sight add {busy.Time - empty.Time:F2} ms and {busy.Garbage - empty.Garbage} bytes of garbage to a frame "
            + $"of {empty.Time:F2} ms\n{endurance}";
    }

    /// <summary>The best of some rounds: the first ones are for the compiler.</summary>
    private (double Time, long Garbage) MeasureFrames()
    {
        using var meter = new FrameMeter(host.World);
        return Enumerable.Range(0, 5).Min(_ => meter.Run(_ => time.Advance(FrameLength)));
    }

    private string Endure(List<Watch> animals, double hours)
    {
        var whim = new Random(1);
        for (var frame = 0; frame < hours * 3600 / FrameLength; frame++)
        {
            if (frame % 600 == 0)
                LookAt(Middle + new Vector3(whim.Next(-50, 50), 0, whim.Next(-40, 40)), whim.Next(3) == 0 ? Far : whim.Next(20, 70));
            player.Wait();
            foreach (var animal in animals) animal.Look();
        }
        var faults = animals.Where(static animal => animal.Fault is not null).ToList();
        return $"In {hours} hours, of which they were in sight for {animals.Average(static animal => animal.Seen) / 3600:F2}, "
            + $"{faults.Count} of {animals.Count} went astray{string.Concat(faults.Select(static animal => $"\n{animal.Fault}"))}";
    }

    /// <summary>Keeps an eye on one animal, and remembers the first thing that is wrong with it.</summary>
    private sealed class Watch(AnimalMotionModule motion)
    {
        private readonly Rectangle2D fence = new(motion.EnclosureEntity!.Spatial.OccupiedCells.Bounds);

        private readonly Rectangle2D[] things = [.. motion.EnclosureEntity.GetModule<EnclosureContainerModule>()!
            .GetContainedObjectsByModule<StagePathBlockerModule>()
            .Select(static thing => new Rectangle2D(thing.Spatial.OccupiedCells.Bounds).Expanded(-0.3f))];

        private Vector2D lastPlace;
        private double outsideAt, movedAt;

        public AnimalMotionModule Motion => motion;

        /// <summary>Seconds for which it was in sight.</summary>
        public double Seen { get; private set; }

        public string? Fault { get; private set; }

        public void Look()
        {
            var figure = motion.Animator!.Transform.Position;
            var place = CrowdixBridge.V2(figure);
            if (!motion.Cull) Seen += FrameLength;
            if (place.Distance(lastPlace) > 1) (lastPlace, movedAt) = (place, Seen);
            var inside = false;
            foreach (var thing in things) inside |= thing.Contains(place);
            if (!inside) outsideAt = Seen;

            var fault = !float.IsFinite(figure.Length()) || motion.Position.IsVoid ? "is nowhere"
                : !fence.Contains(place) ? "has left its fence"
                : Seen - outsideAt > TimeToGetOut ? "stays inside a thing"
                : Seen - movedAt > TimeToGetOn ? "is stuck" : null;
            if (fault is not null) Fault ??= $"{motion.Owner.Renderer.SpriteName} {fault} at {place - fence.TopLeft} after {Seen:F0} s";
        }
    }
}
