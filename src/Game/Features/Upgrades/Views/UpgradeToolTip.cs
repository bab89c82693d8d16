/*
 * Fills the tooltip with a stage's texts and the parts of its price. A stage doesn't know its
 * building, so SetData searches the player's own buildings for the module whose templates contain
 * it, and asks that module's target for the price.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Upgrades.Views;

/// <summary>Says what a stage brings and what it costs.</summary>
public sealed class UpgradeToolTip : BaseToolTipView<UpgradeToolTipConfig>, IBasicToolTipInfoProvider
{
    public BasicToolTipInfo InfoDisplay = null!;
    public ListConfig ListConfig = null!;

    public string Title { get; private set; } = "";
    public string Description { get; private set; } = "";
    public string? ErrorMessage => null;

    /// <summary>It stands in the list, part by part.</summary>
    public IBasePrice? Price => null;

    protected override void SetData(UpgradeToolTipConfig data)
    {
        // Relies on the trigger, which lets no tooltip open while its card is without a stage.
        var stage = data.Upgrade.Upgrade!;
        (Title, Description) = (stage.Translation, stage.DescriptionTranslation);
        // The texts are set before this, because the display receives this object as their source.
        InfoDisplay.Data = this;
        // Only the building knows what it costs in a sale.
        var building = ServiceLocator.GetService<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS)
            .Select(static thing => thing.GetModule<UpgradeModule>()).FirstOrDefault(module => module?.Templates.Contains(stage) == true);
        // The list is shown empty if no building has the stage or no price is found.
        ListConfig.Show(
            building?.UpgradeTarget.GetUpgradePrice(stage) is { } price ? new PriceAmount(price, 1).Parts : [],
            static (PriceDisplayConfig cell, IBasePrice part) => cell.Price = part);
    }
}
