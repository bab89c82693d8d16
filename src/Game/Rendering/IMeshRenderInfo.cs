namespace Halvorn.Fennic.Rendering;

/// <summary>A look that a model can have, such as "under_construction".</summary>
public interface IMeshRenderInfo
{
    string? state { get; }

    /// <summary>Ends the names of the materials that belong to this look.</summary>
    string? variantSuffix { get; }
}
