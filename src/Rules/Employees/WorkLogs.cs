using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Fennic.Rules.Employees;

/// <summary>What the player is told and paid for the work of his staff.</summary>
public static class WorkLogs
{
    /// <summary>Somebody asks to be noticed when one kind of work has brought this much.</summary>
    public const int XpForPin = 10;

    /// <summary>As what a need counts that somebody has met.</summary>
    /// <param name="need">Such as "food" or "pet_rehab".</param>
    public static EmployeeWorkType WorkFor(string need) =>
        Enum.TryParse<EmployeeWorkType>($"SatisfyNeed{need}", ignoreCase: true, out var work) ? work : EmployeeWorkType.Unknown;

    /// <param name="xp">What a work log holds.</param>
    /// <param name="template">That of the person. Only these three have a perk.</param>
    /// <param name="modifiers">What holds for the player.</param>
    public static int Paid(int xp, string template, ActiveModifiers modifiers) => template switch
    {
        "employee_gardener" => modifiers.Raised(Perk.GardenerXp, xp),
        "employee_garbageman" => modifiers.Raised(Perk.GarbagemanXp, xp),
        "employee_zookeeper" => modifiers.Raised(Perk.ZookeeperXp, xp),
        _ => xp,
    };
}
