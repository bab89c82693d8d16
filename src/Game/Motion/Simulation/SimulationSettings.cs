namespace Halvorn.Fennic.Motion.Simulation;

/// <summary>The numbers that tune the simulation of an enclosure.</summary>
public class SimulationSettings
{
    public float TimeStep { get; set; } = 1f / 30;

    /// <summary>The most time that one frame catches up on.</summary>
    public float TimeLagHardcap { get; set; } = 0.1f;

    /// <summary>How many cells around a body ways cost more.</summary>
    public float DynCostRange { get; set; } = 2.2f;

    /// <summary>How much more they cost right at the body.</summary>
    public float DynCostBaseWeight { get; set; } = 2.5f;

    public float BarricadeChartNarrowness { get; set; } = 0.5f;

    /// <summary>How much more ways cost along a barricade.</summary>
    public float PeripheralAreaPenalty { get; set; } = 0.5f;
}
