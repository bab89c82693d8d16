using Halvorn.Fennic.Input.Construction;

namespace Halvorn.Fennic.Features.Items.Cards;

/// <summary>On what a product can stand in the park on the screen, as the player is told.</summary>
internal sealed record ProductTerrain(string Icon, string Kind)
{
    public string TitleKey => $"pv_terrain_{Kind}_placeable_title";
    public string TextKey => $"pv_terrain_{Kind}_placeable_text";

    /// <returns>None if it can stand nowhere.</returns>
    public static ProductTerrain? Of(IConstructionPlan plan) => (plan.GroundPlaceableInCurrentPark, plan.WaterPlaceableInCurrentPark) switch
    {
        (true, true) => new("icon_deco_combined", "mixed"),
        (true, false) => new("icon_deco_grass", "ground"),
        (false, true) => new("icon_deco_water", "water"),
        _ => null,
    };
}
