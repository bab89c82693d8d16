namespace Halvorn.Fennic.Input.Placing.Bar;

/// <summary>A mode that the player ends with the buttons of the placing bar.</summary>
public interface ICommittableInputMode
{
    /// <summary>Set as soon as the mode has started.</summary>
    PlacementButtonProvider ButtonProvider { set; }
}
