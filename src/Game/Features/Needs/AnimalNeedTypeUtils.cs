using Halvorn.Fennic.Rules.Employees;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>What a need is called elsewhere.</summary>
public static class AnimalNeedTypeUtils
{
    private static readonly string[] Keys = Array.ConvertAll(Enum.GetNames<NeedType>(), static name => name.ToLowerInvariant());

    extension(NeedType type)
    {
        /// <summary>Its name for the rules, the server and the content, such as "food_rehab".</summary>
        public string Key => Keys[(int)type];
    }

    public static NeedType FromKey(string key) => Enum.Parse<NeedType>(key, ignoreCase: true);

    /// <summary>As what it counts in the work log of somebody who sees to it.</summary>
    public static EmployeeWorkType ToEmployeeWorkType(this NeedType type) => type switch
    {
        NeedType.Play => EmployeeWorkType.SatisfyNeedPlay,
        NeedType.Food => EmployeeWorkType.SatisfyNeedFood,
        NeedType.Care => EmployeeWorkType.SatisfyNeedCare,
        NeedType.Pet_Rehab => EmployeeWorkType.SatisfyNeedPet_rehab,
        NeedType.Play_Rehab => EmployeeWorkType.SatisfyNeedPlay_rehab,
        NeedType.Food_Rehab => EmployeeWorkType.SatisfyNeedFood_rehab,
        NeedType.Drug_Rehab => EmployeeWorkType.SatisfyNeedDrug_rehab,
        NeedType.Heal_Rehab => EmployeeWorkType.SatisfyNeedHeal_rehab,
        NeedType.Care_Rehab => EmployeeWorkType.SatisfyNeedCare_rehab,
        _ => EmployeeWorkType.Unknown,
    };
}
