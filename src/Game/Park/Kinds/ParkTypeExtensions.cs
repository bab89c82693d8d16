using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Kinds;

/// <summary>What the kinds of park differ in.</summary>
public static class ParkTypeExtensions
{
    /// <summary>Those within a building.</summary>
    public static ParkType[] SpecialTypes => [ParkType.Terra, ParkType.Aqua, ParkType.Nocta];

    public static bool IsSpecial(this ParkType type) => type is ParkType.Terra or ParkType.Aqua or ParkType.Nocta;

    public static float EnclosureGroundHeight(this ParkType type) => type switch
    {
        ParkType.Nocta => 1,
        ParkType.Terra or ParkType.Aqua => 2,
        ParkType.Ocean => 0.05f,
        _ => 0,
    };

    public static float WaterLevelOffset(this ParkType type) => type == ParkType.Ocean ? -0.07f : 0;
    public static float GroundHeightOffset(this ParkType type) => type == ParkType.Ocean ? 0.06f : 0;
    public static float TerrainHeightOffset(this ParkType type) => type == ParkType.Ocean ? -0.2f : 0;
    public static float ObjectHeightOffset(this ParkType type) => type == ParkType.Ocean ? 0.021f : 0;
    public static int EnclosurePinOffset(this ParkType type) => type.IsSpecial() ? 175 : 0;
    public static bool Supports3DTerrain(this ParkType type) => type == ParkType.Ocean;
    public static float VisitorScale(this ParkType type) => type.IsSpecial() ? 4 : 1;

    /// <summary>The cells across a tile of a path.</summary>
    public static int NavRectSize(this ParkType type) => type.IsSpecial() ? 8 : 4;
}
