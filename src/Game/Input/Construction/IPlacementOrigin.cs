namespace Halvorn.Fennic.Input.Construction;

/// <summary>A window from which things are placed, and which has a word to say before it comes back.</summary>
public interface IPlacementOrigin
{
    /// <returns>False if it has nothing more to place, and stays closed.</returns>
    bool PrepareReturn();
}
