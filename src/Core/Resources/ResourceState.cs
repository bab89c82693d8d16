namespace Halvorn.Core.Resources;

/// <summary>How far a resource has come.</summary>
public enum ResourceState
{
    Unloaded = 0,
    Loading = 1,
    Loaded = 2,

    /// <summary>It was loaded and has been let go.</summary>
    LoadedUnloaded = 3,

    Failed = 4,
}
