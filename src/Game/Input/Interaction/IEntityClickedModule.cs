namespace Halvorn.Fennic.Input.Interaction;

/// <summary>Does something when its entity is clicked.</summary>
public interface IEntityClickedModule
{
    /// <param name="ownPark">The player is in a park of his own.</param>
    /// <returns>False to leave it to the next module.</returns>
    bool EntityClicked(bool ownPark);
}
