/*
 * Lowers the price of upgrading shelters and leads a click to one that can be upgraded.
 */
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Fennic.Progress.Events.Discounts;

/// <summary>On upgrading the shelters of animals.</summary>
public sealed class EnclosureObjectUpgradeDiscount : VOEventDiscount
{
    protected override DiscountKind Kind => DiscountKind.EnclosureObjectUpgrade;
    protected override string IconName => "icon_achievement_lair_expert";

    public override string GetDescription() => Say("shelter_upgrade_discount_description");

    /// <summary>
    /// Lairs sit inside enclosures, so the search goes through each enclosure's container, which
    /// must exist. GoToUpgrade takes the first owner whose next upgrade is allowed.
    /// </summary>
    public override void HandleClickAction() => GoToUpgrade(OwnThings(GameEntityTypeZaz.ENCLOSURES)
        .SelectMany(static home => home.GetModule<EnclosureContainerModule>()!.GetContainedModules<LairModule>())
        .Select(static lair => lair.Owner));
}
