namespace Halvorn.Fennic.Rendering.Animation.Config;

/// <summary>What a figure can do, state by state. It may be put together from several of these.</summary>
public sealed class AutoAnimationConfig
{
    /// <summary>Between these heights it floats or flies. Two equal ones say nothing.</summary>
    public float MinY { get; set; }

    /// <inheritdoc cref="MinY"/>
    public float MaxY { get; set; }

    /// <summary>The package with its clips, if they come in one.</summary>
    public string PackageName { get; set; } = "";

    /// <summary>Their folder there.</summary>
    public string BaseResourceName { get; set; } = "";

    public List<AutoAnimationStateConfig> States { get; set; } = [];
}
