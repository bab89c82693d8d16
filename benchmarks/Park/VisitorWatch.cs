using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Benchmarks.Park;

/// <summary>Keeps an eye on all visitors of a park, and finds those that stand still without a reason.</summary>
internal sealed class VisitorWatch(Instance park)
{
    /// <summary>Nobody has a reason to stand still for so many seconds.</summary>
    private const double Patience = 300;

    private readonly Dictionary<GameEntity, (Vector3 Place, double Since)> places = [];

    public List<GameEntity> Visitors => [.. park.EntityManager.GetEntities().Where(VisitorFactory.IsVisitor)];

    public HashSet<GameEntity> Stuck { get; } = [];

    /// <param name="now">In seconds.</param>
    public void Look(double now)
    {
        foreach (var gone in places.Keys.Where(static visitor => visitor.Disposed)) places.Remove(gone);
        foreach (var visitor in Visitors)
        {
            if (visitor.GetModule<AgentModule>()?.Controller is not { } figure) continue;
            var place = figure.AAC.Transform.Position;
            if (!places.TryGetValue(visitor, out var last) || Vector3.Distance(place, last.Place) > 1) places[visitor] = (place, now);
            else if (now - last.Since > Patience && Stuck.Add(visitor))
            {
                var job = visitor.GetModule<AgentModule>()!.CurrentJob;
                Console.WriteLine($"A visitor is stuck: {job?.GetType().Name} {job?.PrintDebugInfo()}");
            }
        }
    }
}
