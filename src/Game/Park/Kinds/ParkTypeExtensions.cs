using Halvorn.Core.Entities.Modules;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Rendering.Grounds;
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
            ParkType.Savanna or ParkType.Ocean or ParkType.Ice or ParkType.Rehab => $"park_zaz_{type.Key}",
            _ => $"park_{type.Key}",
        };

        public string GetParkIcon() => $"icon_{type.GetTemplateIndentifierFromType()}";

        /// <summary>The building in which a special park is.</summary>
        public string? GetParkBuildingIdentifier() => type.House is { } house ? $"building_{house}" : null;

        public string? GetParkBuildingProductIdentifier() => type.House is { } house ? $"product_building_{house}" : null;

        public string? GetParkBuildingName() => type.House is { } house ? Loca.Get($"product_product_building_{house}_name") : null;

        /// <summary>Says that a purchase has brought things for a special park.</summary>
        public string? GetRewardText() => type.IsSpecial() ? Loca.Get($"payment_rewards_{type.Key}_new_items") : null;

        public string? GetBannerReward() => type.IsSpecial() ? Loca.Get($"payment_rewards_banner_{type.Key}") : null;

        public string? GetBannerRewardSwitchText() => type.IsSpecial() ? Loca.Get($"payment_rewards_switch_to_{type.Key}") : null;

        /// <summary>Why the player can't go to a special park yet.</summary>
        public void ParkBuildingNotBuild(out string? title, out string? text) =>
            (title, text) = Notice(type.IsSpecial() ? $"transport_building_{type.Key}_not_built" : null);

        /// <summary>Why the building of a special park can't be sold.</summary>
        public void ProductNotSellable(out string? title, out string? text) =>
            (title, text) = Notice(type.House is { } house ? $"product_{house}_not_sellable" : null);

        /// <summary>Whether a ground is shown in this kind of park.</summary>
        public bool ValidateParkType(GroundDefinition? ground) => ground is ZazGroundDefinition own && own.MatchesPark(type);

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

        /// <summary>
        /// How large people are drawn. Indoors they look over the rims of the cases, and still fit under the roof of a store; outdoors
        /// they are a little larger than life, or they would be lost on the wide paths.
        /// </summary>
        public float FigureSize() => type.IsSpecial() ? 2.4f : 1.2f;

        private string Key => type.ToString().ToLowerInvariant();

        private string? House => type switch
        {
            ParkType.Terra => "terrarium",
            ParkType.Aqua => "aquarium",
            ParkType.Nocta => "noctarium",
            _ => null,
        };
    }

    private static (string? Title, string? Text) Notice(string? key) =>
        key is null ? default : (Loca.Get($"{key}_title"), Loca.Get($"{key}_text"));
}
