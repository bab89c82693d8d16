using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Rules.Employees;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>What the professions do in the Animal Hospital.</summary>
public static class EmployeeTypeUtils
{
    /// <summary>The needs of patients that it sees to, in that order; none for those who don't work there.</summary>
    public static IReadOnlyList<NeedType>? ToRehabAnimalNeedType(this EmployeeType type) => type switch
    {
        EmployeeType.Veterinarian => [NeedType.Drug_Rehab, NeedType.Heal_Rehab],
        EmployeeType.Zookeeper => [NeedType.Food_Rehab, NeedType.Play_Rehab, NeedType.Pet_Rehab, NeedType.Care_Rehab],
        _ => null,
    };

    /// <summary>The patient waits for something that it sees to.</summary>
    public static bool IsWantedBy(this EmployeeType type, AnimalDataProvider patient) =>
        type.ToRehabAnimalNeedType()?.Any(need => patient.GetNeedModuleByNeedType(need) is { NeedActive: true }) == true;

    /// <summary>What one sees of that, each animation once.</summary>
    public static List<string> GetAnimationListByNeeds(this EmployeeType type, IEnumerable<NeedType> needs) =>
        [.. needs.Select(need => type.GetAnimationByNeed(need)).Where(static animation => animation != "").Distinct()];

    /// <summary>Empty if it doesn't see to that need.</summary>
    public static string GetAnimationByNeed(this EmployeeType type, NeedType need) => (type, need) switch
    {
        // With empty hands: "repair_idle" brings the hammer.
        (EmployeeType.Zookeeper, NeedType.Pet_Rehab or NeedType.Play_Rehab or NeedType.Care_Rehab) => "care_idle",
        (EmployeeType.Zookeeper, NeedType.Food_Rehab) => "default_fillTrough",
        (EmployeeType.Veterinarian, NeedType.Drug_Rehab or NeedType.Heal_Rehab) => "care_idle",
        _ => "",
    };
}
