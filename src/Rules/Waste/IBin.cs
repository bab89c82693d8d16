namespace Halvorn.Fennic.Rules.Simulation;

/// <summary>A bin as the cleaners see it, in pieces of litter.</summary>
public interface IBin : IStop
{
    int CurrentWaste { get; set; }
    int WasteCap { get; }
}
