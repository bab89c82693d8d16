namespace Halvorn.Engine.Rendering;

/// <summary>What the player's machine can bear. Everything else looks the same at each setting.</summary>
/// <param name="Samples">Smoothing of edges.</param>
/// <param name="ShadowSize">Width of the shadow map in pixels; 0 leaves only the contact shadows.</param>
/// <param name="ShadowTaps">Looks into the shadow map per side of a square; more make softer edges.</param>
/// <param name="LiveShadows">Whether what moves throws shadows of its own shape.</param>
/// <param name="Scale">Share of the window's resolution at which the world is drawn.</param>
/// <param name="TrianglePixels">How many pixels a triangle may cover before a finer mesh is taken.</param>
/// <param name="Details">Light and paint for each pixel, grass, drifting clouds and glow.</param>
public sealed record Quality(string Name, int Samples, int ShadowSize, int ShadowTaps, bool LiveShadows, float Scale, float TrianglePixels, bool Details)
{
    private static readonly string[] SoftwareDrivers = ["llvmpipe", "softpipe", "SwiftShader", "Software", "Basic Render"];

    public static readonly Quality High = new("High", 4, 2048, 4, true, 1, 3, true);
    public static readonly Quality Medium = new("Medium", 2, 2048, 2, true, 1, 6, true);
    public static readonly Quality Low = new("Low", 1, 1024, 1, false, 0.75f, 50, false);

    /// <summary>What a graphics driver can do, by its name. Where the processor has to draw, it is not much.</summary>
    public static Quality SuitedTo(string? driver) =>
        driver is not null && SoftwareDrivers.Any(name => driver.Contains(name, StringComparison.OrdinalIgnoreCase)) ? Low : High;

    public static IReadOnlyList<Quality> All { get; } = [Low, Medium, High];
}
