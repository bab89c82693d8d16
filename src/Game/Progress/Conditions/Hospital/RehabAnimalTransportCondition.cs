using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Hospital;

/// <summary>Counts the patients that the player keeps for his zoo.</summary>
public class RehabAnimalTransportCondition : PatientCondition
{
    protected override string StatisticField => StatisticTypes.TYPE_ANIMAL_TRANSPORTED_REHAB;
    protected override string IconName => "icon_back_to_inventory";
    protected override string Deed => "transported_rehab";
}
