using Halvorn.Fennic.Rules.Simulation;

namespace Halvorn.Fennic.Rules.Decorations;

/// <summary>A plant as the gardeners see it.</summary>
public interface IPlant : IStop
{
    bool Thirsty { get; }

    /// <summary>Seconds until it is thirsty again.</summary>
    int WaterDuration { get; }

    /// <summary>What watering it brings.</summary>
    int WaterXp { get; }

    void Water();
}
