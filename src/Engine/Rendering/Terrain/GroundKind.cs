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

    /// <summary>What it is strewn with.</summary>
    public IReadOnlyList<Growth> Growth { get; init; } = [];

    public bool IsWater => Style is GroundStyle.Water;
}
