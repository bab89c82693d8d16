using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Fennic.Rendering.Grounds;

namespace Halvorn.Fennic.Park.Definitions;

/// <summary>What a thing in the park is made of: the cells that it covers and the parts that are seen. A module of its entity.</summary>
public sealed class GameObjectDefinition
{
    /// <summary>Seen from its anchor.</summary>
    public CellSet occupation { get; init; } = new(0, 0, 0, 0);

    /// <summary>Where visitors can walk on it.</summary>
    public CellSet? WalkableCells { get; init; }

    public float CellMargin { get; init; }
    public EnclosureInfoDefinition? EnclosureInfo { get; init; }
    public IReadOnlyList<GameObjectComponentRef> Components { get; init; } = [];
    public IReadOnlyList<ZazGroundDefinition>? GroundDefinitions { get; init; }

    /// <summary>What visitors and animals do with it.</summary>
    public string? ActionSpotType { get; init; }

    /// <summary>Where they stand for that.</summary>
    public IReadOnlyList<SpotDefinition> Spots { get; init; } = [];

    /// <summary>Lines that animals can't cross.</summary>
    public IReadOnlyList<(Vector2 Start, Vector2 End)>? Barricades { get; init; }
}
