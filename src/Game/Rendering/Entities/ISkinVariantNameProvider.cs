namespace Halvorn.Fennic.Rendering.Entities;

/// <summary>A module whose entity may look otherwise than others of its sort.</summary>
public interface ISkinVariantNameProvider
{
    /// <summary>None for the usual look.</summary>
    string? VariantId { get; }

    /// <summary>Has the materials of the variants.</summary>
    string ResourcePackName { get; }
}
