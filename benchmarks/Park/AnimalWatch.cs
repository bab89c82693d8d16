using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Motion.Geometry;
using Halvorn.Fennic.Motion.Stages;

namespace Halvorn.Benchmarks.Park;

/// <summary>Keeps an eye on one animal, and remembers the first thing that is wrong with it.</summary>
internal sealed class AnimalWatch(AnimalMotionModule motion)
{
    /// <summary>Seconds in sight in which an animal is out of a thing again, and in which it gets a cell further.</summary>
    private const int TimeToGetOut = 3, TimeToGetOn = 300;

    private readonly Rectangle2D fence = new(motion.EnclosureEntity!.Spatial.OccupiedCells.Bounds);

    private readonly Rectangle2D[] things = [.. motion.EnclosureEntity.GetModule<EnclosureContainerModule>()!
        .GetContainedObjectsByModule<StagePathBlockerModule>()
        .Select(static thing => new Rectangle2D(thing.Spatial.OccupiedCells.Bounds).Expanded(-0.3f))];

    private Vector2D lastPlace;
    private double seen, outsideAt, movedAt;

    public string? Fault { get; private set; }

    /// <param name="seconds">Since the last look.</param>
    public void Look(double seconds)
    {
        var figure = motion.Animator!.Transform.Position;
        var place = CrowdixBridge.V2(figure);
        if (!motion.Cull) seen += seconds;
        if (place.Distance(lastPlace) > 1) (lastPlace, movedAt) = (place, seen);
        var inside = false;
        foreach (var thing in things) inside |= thing.Contains(place);
        if (!inside) outsideAt = seen;

        var fault = !float.IsFinite(figure.Length()) || motion.Position.IsVoid ? "is nowhere"
            : !fence.Contains(place) ? "has left its fence"
            : seen - outsideAt > TimeToGetOut ? "stays inside a thing"
            : seen - movedAt > TimeToGetOn ? "is stuck" : null;
        if (fault is not null) Fault ??= $"{motion.Owner.Renderer.SpriteName} {fault} at {place - fence.TopLeft} after {seen:F0} s in sight";
    }
}
