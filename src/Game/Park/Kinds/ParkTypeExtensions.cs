using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Kinds;

/// <summary>What the kinds of park differ in.</summary>
public static class ParkTypeExtensions
{
    /// <summary>Those within a building.</summary>
    public static ParkType[] SpecialTypes => [ParkType.Terra, ParkType.Aqua, ParkType.Nocta];

    extension(ParkType type)
    {
        public bool IsSpecial() => type is ParkType.Terra or ParkType.Aqua or ParkType.Nocta;

        public string GetTemplateIndentifierFromType() => type switch
        {
            ParkType.Zaz => "park_zaz_second",
            ParkType.Savanna or ParkType.Ocean or ParkType.Ice or ParkType.Rehab => $"park_zaz_{type.ToString().ToLowerInvariant()}",
            _ => $"park_{type.ToString().ToLowerInvariant()}",
        };

        public string GetParkIcon() => $"icon_{type.GetTemplateIndentifierFromType()}";

        /// <summary>The building in which a special park is.</summary>
        public string? GetParkBuildingIdentifier() => type.House is { } house ? $"building_{house}" : null;

        public string? GetParkBuildingProductIdentifier() => type.House is { } house ? $"product_building_{house}" : null;

        public string? GetParkBuildingName() => type.House is { } house ? Loca.Get($"product_product_building_{house}_name") : null;

        /// <summary>The kind of the building that leads to the park.</summary>
        public BuildingType? GetBuildingType() => type switch
        {
            ParkType.Terra => BuildingType.TERRA,
            ParkType.Aqua => BuildingType.AQUA,
            ParkType.Ocean => BuildingType.OCEAN,
            ParkType.Nocta => BuildingType.NOCTA,
            _ => null,
        };

        public float EnclosureGroundHeight() => type switch
        {
            ParkType.Nocta => 1,
            ParkType.Terra or ParkType.Aqua => 2,
            ParkType.Ocean => 0.05f,
            _ => 0,
        };

        public float WaterLevelOffset() => type == ParkType.Ocean ? -0.07f : 0;
        public float GroundHeightOffset() => type == ParkType.Ocean ? 0.06f : 0;
        public float TerrainHeightOffset() => type == ParkType.Ocean ? -0.2f : 0;
        public float ObjectHeightOffset() => type == ParkType.Ocean ? 0.021f : 0;
        public int EnclosurePinOffset() => type.IsSpecial() ? 175 : 0;
        public bool Supports3DTerrain() => type == ParkType.Ocean;
        public float VisitorScale() => type.IsSpecial() ? 4 : 1;

        private string? House => type switch
        {
            ParkType.Terra => "terrarium",
            ParkType.Aqua => "aquarium",
            ParkType.Nocta => "noctarium",
            _ => null,
        };
    }
}
