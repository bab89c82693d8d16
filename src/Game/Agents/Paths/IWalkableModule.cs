namespace Halvorn.Fennic.Agents.Paths;

/// <summary>Lets visitors walk on its entity, where they may drop litter.</summary>
public interface IWalkableModule
{
    /// <summary>The entity is about to go: all litter on it is collected, each piece once.</summary>
    void CollectWaste();
}
