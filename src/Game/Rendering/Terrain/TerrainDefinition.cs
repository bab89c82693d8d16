using Halvorn.Core.Entities.Modules;
using Halvorn.Fennic.Rendering.Grounds;

namespace Halvorn.Fennic.Rendering.Terrain;

/// <summary>What a sort of land looks like.</summary>
public class TerrainDefinition : GroundDefinition, IGlowingGround
{
    /// <summary>The tiling at which land looks as its material says.</summary>
    public const float UsualTiling = 0.6f;

    /// <summary>The sort of land.</summary>
    public string TemplateId { get; set; } = "";

    /// <summary>It counts for what can stand on it, and isn't seen.</summary>
    public bool Invisible { get; set; }

    public string EmissionTextureName { get; set; } = "";
    public string EmissionBorderTextureName { get; set; } = "";

    /// <summary>The material of its banks, if it rises out of the sea.</summary>
    public string BorderMaterialId { get; set; } = "";

    public TerrainDefinition Clone() => (TerrainDefinition)MemberwiseClone();
}
