using Halvorn.Fennic.Rules.Simulation;

namespace Halvorn.Fennic.Rules.Waste;

/// <summary>A bin as the cleaners see it, in pieces of litter.</summary>
public interface IBin : IStop
{
    int CurrentWaste { get; set; }
    int WasteCap { get; }
}
