namespace Halvorn.Fennic.Park.Simulation;

/// <summary>Something in the player's park that lives on while he plays and while he is away.</summary>
public interface ISimulationListener
{
    /// <summary>Called each minute, and after an absence.</summary>
    void AdvanceSimulation(ParkState state);

    /// <summary>Called every three seconds.</summary>
    void UpdateSimulation();
}
