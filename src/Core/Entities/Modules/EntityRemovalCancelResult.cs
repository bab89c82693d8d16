namespace Halvorn.Core.Entities.Modules;

/// <summary>Whether an entity may be removed, and if not, the reason to show.</summary>
public abstract class EntityRemovalCancelResult
{
    /// <summary>Nothing speaks against it.</summary>
    public static readonly EntityRemovalCancelResult Empty = new EmptyResult();

    public abstract bool CanEntityBeRemoved { get; }
    public abstract string? ReasonDisplay { get; }

    private sealed class EmptyResult : EntityRemovalCancelResult
    {
        public override bool CanEntityBeRemoved => true;
        public override string? ReasonDisplay => null;
    }
}
