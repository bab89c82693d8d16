namespace Halvorn.Engine.Rendering.Particles;

/// <summary>Where particles begin and which way they fly.</summary>
public enum ParticleSource
{
    /// <summary>Within a ball, away from its middle.</summary>
    Ball,

    /// <summary>Within a disc on the ground, outward.</summary>
    Disc,

    /// <summary>At the edge of a disc on the ground, outward.</summary>
    Ring,

    /// <summary>Within a disc on the ground, upward within an angle.</summary>
    Cone,

    /// <summary>Within a box, upward.</summary>
    Box,

    /// <summary>On the surface of a model, away from it.</summary>
    Model,
}
