using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Progress.Unlocking;

/// <summary>Something that belongs to a feature.</summary>
public interface IUnlockable
{
    UnlockableFeature Id { get; }
}
