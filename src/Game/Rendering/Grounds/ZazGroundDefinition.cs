using Halvorn.Core.Entities.Modules;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Rendering.Grounds;

/// <summary>A look of the ground that only some parks have.</summary>
public sealed class ZazGroundDefinition : GroundDefinition, IGlowingGround
{
    /// <summary>Counts more than <see cref="includeIn"/>.</summary>
    public ParkType[]? excludeFrom { get; set; }

    /// <summary>None for all.</summary>
    public ParkType[]? includeIn { get; set; }

    public string EmissionTextureName { get; set; } = "";
    public string EmissionBorderTextureName { get; set; } = "";

    public bool MatchesPark(ParkType type) => excludeFrom?.Contains(type) != true && includeIn?.Contains(type) != false;
}
