using Halvorn.Core.Entities.Modules;

namespace Halvorn.Fennic.Rendering.Terrain;

/// <summary>What a sort of land looks like.</summary>
public class TerrainDefinition : GroundDefinition
{
    /// <summary>The sort of land.</summary>
    public string TemplateId { get; set; } = "";

    /// <summary>It counts for what can stand on it, and isn't seen.</summary>
    public bool Invisible { get; set; }

    public TerrainDefinition Clone() => (TerrainDefinition)MemberwiseClone();
}
