namespace Halvorn.Fennic.Input.Construction;

/// <summary>A window from which things are placed, and which has a word to say before it comes back.</summary>
public interface IPlacementOrigin
{
    /// <param name="built">Something stands in the park that the player wants to see.</param>
    /// <returns>False if it has nothing more to place, and stays closed.</returns>
    bool PrepareReturn(bool built);
}
