using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Items.Cards;

/// <summary>On what a product can stand in the park on the screen, as the player is told.</summary>
internal sealed record ProductTerrain(string Icon, string Kind)
{
    public string TitleKey => $"pv_terrain_{Kind}_placeable_title";
    public string TextKey => $"pv_terrain_{Kind}_placeable_text";

    /// <summary>Only to a player who can build on water.</summary>
    public static void Show(IConstructionPlan plan, Image? image, TextToolTipTrigger? toolTip)
    {
        if (Of(plan) is { } terrain)
        {
            image?.ShowIcon(terrain.Icon);
            if (toolTip is not null) (toolTip.TitleLocaKey, toolTip.TextLocaKey) = (terrain.TitleKey, terrain.TextKey);
        }
        image?.Object.ActiveSelf = ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.WaterDeco);
    }

    /// <returns>None if it can stand nowhere.</returns>
    public static ProductTerrain? Of(IConstructionPlan plan) => (plan.GroundPlaceableInCurrentPark, plan.WaterPlaceableInCurrentPark) switch
    {
        (true, true) => new("icon_deco_combined", "mixed"),
        (true, false) => new("icon_deco_grass", "ground"),
        (false, true) => new("icon_deco_water", "water"),
        _ => null,
    };
}
