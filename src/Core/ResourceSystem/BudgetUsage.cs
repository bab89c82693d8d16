namespace Halvorn.ResourceSystem;

/// <summary>How the assets of a package lie in its folder.</summary>
public enum BudgetUsage
{
    /// <summary>In a folder for each type.</summary>
    Scene = 0,

    /// <summary>Side by side.</summary>
    Spawn = 1,
}
