/*
 * Follows the statistic of opened packs, for one template or, without BoosterTemplate, for packs
 * in general; the same choice runs through icon and text.
 */
using System.ComponentModel;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Boosters;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Progress.Conditions.Items;

/// <summary>Counts the card packs that are opened.</summary>
public class BoosterOpenedCondition : StatisticChangedCondition
{
    [ExcelField("booster", "identifier", canBeNull: true), TypeConverter(typeof(ExcelFieldConverter))]
    public string? BoosterTemplate { get; set; }

    protected override string StatisticField => Counters.For(StatisticTypes.TYPE_BOOSTER_OPENED, BoosterTemplate);

    /// <summary>
    /// The general picture is used only without a template. For a chosen one that can't be found,
    /// or without a booster manager, the name is null.
    /// </summary>
    protected override string? IconName =>
        Given(BoosterTemplate) ? FindService<IBoosterManager>()?.FindTemplate(BoosterTemplate)?.IconSmall : "card-pack";

    public override string GetTaskText() => Given(BoosterTemplate)
        ? Say("task_booster_type_opened_text", "boosterType", Loca.Get($"booster_{BoosterTemplate}_name"))
        : Say("task_booster_opened_text");

    public override void OnClick()
    {
        // The friend pack leads to the friends, not to the booster window, and doesn't pass
        // through Enter.
        if (BoosterTemplate == "booster_friend") OpenFriends();
        else Enter(UnlockableFeature.Booster, static () => FindService<IBoosterManager>()?.OpenBoosterWindow());
    }
}
