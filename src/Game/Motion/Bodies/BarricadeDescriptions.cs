namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>The two kinds of barricade in an enclosure.</summary>
public static class BarricadeDescriptions
{
    /// <summary>Thick, and pushes back hard.</summary>
    public static BarricadeDesc Fence { get; } = new()
    {
        Flags = StaticCrowdixFlags.Barricade | StaticCrowdixFlags.Impassable,
        InnerRadius = 0.3f,
        OuterRadius = 0.6f,
        NavigationInfluenceRadius = 0.5f,
        RepulsionFactor = 100,
    };

    /// <summary>The outline of a thing that stands in the way.</summary>
    public static BarricadeDesc Barricade { get; } = new()
    {
        Flags = StaticCrowdixFlags.Barricade | StaticCrowdixFlags.Impassable,
        InnerRadius = 0.1f,
        OuterRadius = 0.2f,
        NavigationInfluenceRadius = 0.5f,
    };
}
