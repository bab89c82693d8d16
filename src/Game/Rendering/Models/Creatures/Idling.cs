namespace Halvorn.Fennic.Rendering.Models.Creatures;

/// <summary>What an animal does as long as it does nothing.</summary>
public enum Idling
{
    Stands,
    Sits,
    /// <summary>Upright on its hind legs, to see farther.</summary>
    Begs,
}
