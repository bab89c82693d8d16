/*
 * Fills in PatientCondition for patients set free: Deed becomes the middle part of the text key,
 * before "fulfilled_text".
 */
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Hospital;

/// <summary>Counts the patients that are set free.</summary>
public class RehabAnimalFreedCondition : PatientCondition
{
    protected override string StatisticField => StatisticTypes.TYPE_ANIMAL_FREED_REHAB;
    protected override string IconName => "icon_free_animal";
    protected override string Deed => "freed_rehab";
}
