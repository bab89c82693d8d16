namespace Halvorn.Core.Entities.Modules;

/// <summary>A module that may refuse to have its entity removed.</summary>
public interface ICanCancelEntityRemoval
{
    EntityRemovalCancelResult GetCancelResult();
}
