using Halvorn.Engine.Modelling;

namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>One kind of ground: how it is drawn, and the two colours that it drifts between.</summary>
public sealed record GroundKind(GroundStyle Style, Paint From, Paint To)
{
    /// <summary>A third colour: dry grass on sand, flowers in a meadow, the odd stone of a path, ripples of water.</summary>
    public Paint? Accent { get; init; }

    /// <summary>How much of the ground wears the accent in broad patches, from 0 to 1; on paths, the share of stones.</summary>
    public float Patches { get; init; } = 0.16f;

    /// <summary>How much of the ground wears the accent in small specks, from 0 to 1.</summary>
    public float Specks { get; init; }

    /// <summary>How far light and dark grains lie apart.</summary>
    public float Grain { get; init; } = 1;

    /// <summary>Whether it is mown in faint squares that show the cells.</summary>
    public bool Mown { get; init; }

    /// <summary>How large its pieces are.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>Whether a path has border stones; without them its edge is soft.</summary>
    public bool Kerb { get; init; }

    /// <summary>Where two soils meet, that of the higher group reaches over the other.</summary>
    public byte Group { get; init; }

    /// <summary>How far above the ground it lies. Ponds are all level, whatever this says.</summary>
    public float Lift { get; init; }

    /// <summary>The colour of its edge where it lies above the ground or over water; without it, a darker one of its own.</summary>
    public Paint? Side { get; init; }

    /// <summary>The light that it gives at night, by which its own colours are seen.</summary>
    public Paint? Emission { get; init; }

    /// <summary>How much of its bed water hides at the shore, from 0 to 1.</summary>
    public float MinAlpha { get; init; } = 0.62f;

    /// <summary>The same where it is deep.</summary>
    public float MaxAlpha { get; init; } = 0.93f;

    /// <summary>How it ends as a floor.</summary>
    public Rim Rim { get; init; } = new();

    /// <summary>Water that stands on it as a floor.</summary>
    public Flood? Flood { get; init; }

    /// <summary>What it is strewn with.</summary>
    public IReadOnlyList<Growth> Growth { get; init; } = [];

    public bool IsWater => Style is GroundStyle.Water;
}
