using Halvorn.Fennic.Rendering.Terrain;

namespace Halvorn.Fennic.Features.Enclosures.Grounds;

/// <summary>How a floor looks that can be laid in enclosures.</summary>
public sealed class EnclosureGroundDefinition : TerrainDefinition;
