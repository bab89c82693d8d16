namespace Halvorn.Fennic.Rules.Simulation;

/// <summary>A bin as the cleaners see it, in pieces of litter.</summary>
public interface IBin
{
    int CurrentWaste { get; set; }
    int WasteCap { get; }
}
