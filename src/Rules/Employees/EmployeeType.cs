namespace Halvorn.Fennic.Rules.Employees;

/// <summary>What people are hired for.</summary>
public enum EmployeeType
{
    Gardener = 0,
    Garbageman = 1,
    Zookeeper = 2,
    Veterinarian = 3,
}
