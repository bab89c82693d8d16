/*
 * Supplies the context menu of the information building, where each button opens a window.
 * GetButtonConfig lists the buttons, and Opening builds each one with a click handler that
 * publishes a Navigate message on the bus. The module thus knows the types of the windows but
 * doesn't create them.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals.Census;
using Halvorn.Fennic.Features.Collections;
using Halvorn.Fennic.Features.Upgrades.Views;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Buildings;

/// <summary>Leads from the information building to the list of animals, the zoo's statistics, the next upgrades and the collections.</summary>
public class InformationBuildingModule(BuildingDataProvider building, IMessageBus bus, IUnlockManager unlocks)
    : IGameEntityModule, IContextMenuButtonProvider
{
    public GameEntity Owner { get; set; } = null!;

    /// <summary>
    /// This is an iterator, so construction state and unlocks are checked while the menu goes
    /// through the buttons, not at the call. A building under construction offers none, and the
    /// collections come last, if their feature is unlocked.
    /// </summary>
    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        if (building.UnderConstruction) yield break;
        yield return Opening(typeof(AnimalStatisticsWindow), "icon_scrapbook", "animal_stats_title");
        yield return Opening(typeof(ZazStatisticsWindow), "icon_statistics", "zoo_statistics_button");
        yield return Opening(typeof(UpgradeWindow), "icon_level_aufstieg", "window_upgrade_title");
        if (unlocks.IsFeatureUnlocked(UnlockableFeature.ProductCollections))
            yield return Opening(typeof(ProductCollectionWindow), "icon_scrapbook_open", "collections_title");
    }

    /// <summary>
    /// The tooltip is looked up when the button is made, while the message goes out at each click.
    /// </summary>
    private ContextMenuButtonConfig Opening(Type window, string icon, string toolTipKey) =>
        new() { Icon = icon, ToolTip = Loca.Get(toolTipKey), ClickDelegate = _ => bus.Publish(new Navigate(this, window)) };
}
