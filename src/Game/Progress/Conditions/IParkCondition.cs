namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>A condition that waits for the player to be in one of his parks.</summary>
public interface IParkCondition
{
    /// <summary>Of its template.</summary>
    string ParkId { get; }
}
