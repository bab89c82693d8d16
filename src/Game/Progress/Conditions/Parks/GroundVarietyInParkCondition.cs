/*
 * Tells its base class to look for grounds of whatever template, and sends the player to the paths
 * in the shop for new ones.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Conditions;

namespace Halvorn.Fennic.Progress.Conditions.Parks;

/// <summary>Counts how many different paths lie in the player's parks.</summary>
public class GroundVarietyInParkCondition : VarietyInParksCondition<VOGroundTemplate, VOGround>
{
    protected override GameEntityType FittingEntityType => GameEntityTypeZaz.GROUNDS;
    /// <summary>
    /// Nothing in it depends on a setting, so one instance is kept.
    /// </summary>
    protected override Sought Sought { get; } = new();
    protected override string IconName => "icon_category_path";

    public override string GetTaskText() => Say("task_ground_variety_in_park_text");

    public override void OnClick() => OpenShopForNew(ShopCategory.Path);
}
