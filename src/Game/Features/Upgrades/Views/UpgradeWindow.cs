/*
 * Fills its list once, in Init, from the buildings of the player's own park; a stage that changes
 * later doesn't alter the cards by itself.
 */
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Upgrades.Views;

/// <summary>Lists the next stage of every building in the player's park.</summary>
public class UpgradeWindow : BaseWindow<UpgradeWindowAction>
{
    public SwipeListConfig SwipeListConfig = null!;
    public SceneObject NothingLeft = null!;

    /// <summary>The list is only there to be read.</summary>
    [Operation]
    public virtual void UpgradeSelected(VOUpgradeTemplate upgrade) { }

    protected override void Init()
    {
        base.Init();
        // A building without an upgrade module or without a further stage yields null, which
        // OfType drops: five buildings, two of them without a next stage, give three cards.
        var stages = Services.GetService<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS)
            .Select(static building => building.GetModule<UpgradeModule>()?.GetNextPossibleUpgrade()).OfType<VOUpgradeTemplate>().ToList();
        NothingLeft.ActiveSelf = stages.Count == 0;
        SwipeListConfig.Show(stages, static (UpgradeViewModel cell, VOUpgradeTemplate stage) => cell.Upgrade = stage);
    }
}
