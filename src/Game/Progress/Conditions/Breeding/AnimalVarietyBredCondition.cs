/*
 * Works out from the names of the player's statistics how many species have been bred, in one park
 * or in all unlocked ones. A message about any breeding statistic prompts a full recount, so no
 * number has to be kept in step here.
 */
using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Breeding;

/// <summary>Counts the species that have their first baby.</summary>
public class AnimalVarietyBredCondition : VOTaskCondition
{
    public AnimalVarietyBredCondition() => CalcStartCount = true;

    [ParkTemplateIdField(canBeNull: true), TypeConverter(typeof(ParkTemplateIdConverter))]
    public string? ParkTemplateId { get; set; }

    protected override string IconName => "icon_achievement_breeding_expert";
    protected override string? Region => ParkTemplateId;

    public override string GetTaskText() =>
        Given(ParkTemplateId) ? Say("task_animal_variety_bred_region_text", "region", Loca.Get(Key(ParkTemplateId, "name"))) : Say("task_animal_variety_bred_text");

    public override void OnClick() => OpenNursery();

    protected override void Init() => ListenTo<StatisticChangedMessage>(message =>
    {
        // A breeding statistic is known by the end of its name, whatever species or park stands
        // before it.
        if (message.Stat.EndsWith(StatisticTypes.TYPE_ANIMALS_BRED, StringComparison.Ordinal)) RefreshProgress();
    });

    /// <summary>
    /// Only the names of the statistics are passed on, not their values, so a second baby of a
    /// species adds nothing. A given park becomes a list of one.
    /// </summary>
    protected override long CalcProgress() => Counters.SpeciesBred(
        ServiceLocator.GetService<IStatistics>().Stats.Keys,
        Given(ParkTemplateId) ? [ParkTemplateId] : ServiceLocator.GetService<IAllParksManager>().UnlockedParks);
}
