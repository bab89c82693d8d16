namespace Halvorn.Fennic.Features.Needs;

/// <summary>A module that watches one need of its entity.</summary>
public interface INeedModule
{
    NeedType NeedType { get; }

    /// <summary>It is waiting to be met.</summary>
    bool NeedActive { get; }
}
