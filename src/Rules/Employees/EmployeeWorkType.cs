namespace Halvorn.Fennic.Rules.Employees;

/// <summary>What employees have done, as their work logs tell it.</summary>
public enum EmployeeWorkType
{
    Waste = 0,
    Wastebin = 1,
    Water = 2,
    SatisfyNeedFood = 3,
    SatisfyNeedCare = 4,
    SatisfyNeedPlay = 5,
    SatisfyNeedPlay_rehab = 6,
    SatisfyNeedDrug_rehab = 7,
    SatisfyNeedHeal_rehab = 8,
    SatisfyNeedPet_rehab = 9,
    SatisfyNeedFood_rehab = 10,
    SatisfyNeedCare_rehab = 11,
    Unknown = 12,
}
