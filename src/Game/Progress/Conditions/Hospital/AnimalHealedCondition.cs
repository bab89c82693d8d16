/*
 * Names the statistic, icon and text key part for full recovery; PatientCondition does the
 * counting by species, the texts and the click.
 */
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Hospital;

/// <summary>Counts the patients that get well.</summary>
public class AnimalHealedCondition : PatientCondition
{
    protected override string StatisticField => StatisticTypes.TYPE_ANIMAL_FULL_HEALTH;
    protected override string IconName => "icon_health";
    protected override string Deed => "fully_healed";
}
