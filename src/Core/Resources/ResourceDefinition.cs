namespace Halvorn.Core.Resources;

/// <summary>What is known of a resource: where it lies, who fetches it and who makes something of it.</summary>
public sealed class ResourceDefinition
{
    /// <summary>Shared by resources that come together.</summary>
    public string? Base { get; set; }

    public string Name { get; set; } = "";

    /// <summary>The name of the <see cref="IResourceLoader"/>.</summary>
    public string Loader { get; set; } = "";

    /// <summary>Where the loader finds it.</summary>
    public string Location { get; set; } = "";

    /// <summary>Where tools find it.</summary>
    public string EditorLocation { get; set; } = "";

    /// <summary>The name of the <see cref="IResourceTypeHandler"/>.</summary>
    public string Type { get; set; } = "";

    public string ResourceSuffix { get; set; } = "";

    /// <summary>It is loaded as soon as it is known.</summary>
    public bool Preload { get; set; }

    public IResourceTypeHandler? TypeHandler { get; set; }
    public bool IsAssetBundle { get; set; }

    /// <summary>Kept by its loader and its type handler.</summary>
    public ResourceState State { get; set; }

    public bool LowMem { get; set; }

    /// <summary>It is loaded before all that wait.</summary>
    public bool SkipQueue { get; set; }
}
