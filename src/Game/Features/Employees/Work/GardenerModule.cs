using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Features.Employees.Work;

/// <summary>Marks a gardener of the player's own park.</summary>
public sealed class GardenerModule : IGameEntityModule
{
    public GameEntity Owner { get; set; } = null!;

    /// <summary>Nothing: gardeners share the plants of an absence, and so nobody waters by himself.</summary>
    public void SimulateWork(int absentSeconds) { }
}
