namespace Halvorn.Core.Entities;

/// <summary>A module that hears when its entity is put into a manager or taken out of one.</summary>
public interface IGameEntityManagerListener
{
    /// <summary>The entity has its new manager already.</summary>
    void OnNewEntityManager(IEntityManager oldValue);
}
