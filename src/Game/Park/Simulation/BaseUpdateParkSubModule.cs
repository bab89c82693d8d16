namespace Halvorn.Fennic.Park.Simulation;

/// <summary>Reckons one side of what has happened in the player's park since the last time. Each refresh makes its own.</summary>
public abstract class BaseUpdateParkSubModule
{
    /// <param name="absentSeconds">Whole minutes.</param>
    public abstract void Update(int absentSeconds);
}
