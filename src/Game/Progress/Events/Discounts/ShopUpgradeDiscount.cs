/*
 * Lowers the price of upgrading stores and leads a click to one that can be upgraded.
 */
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Fennic.Progress.Events.Discounts;

/// <summary>On upgrading stores.</summary>
public sealed class ShopUpgradeDiscount : VOEventDiscount
{
    protected override DiscountKind Kind => DiscountKind.ShopUpgrade;
    protected override string IconName => "icon_achievement_shop_expert";

    public override string GetDescription() => Say("shop_upgrade_discount_description");

    /// <summary>
    /// Buildings without a provider or type drop out, and GoToUpgrade takes the first store whose
    /// next upgrade is allowed.
    /// </summary>
    public override void HandleClickAction() => GoToUpgrade(OwnThings(GameEntityTypeZaz.BUILDINGS)
        .Where(static thing => thing.GetModule<BuildingDataProvider>()?.BuildingType?.TypeString == "store"));
}
