namespace Halvorn.Fennic.Rules.Animals;

/// <summary>An animal is one or the other from its birth on.</summary>
public enum Gender
{
    Male = 0,
    Female = 1,
}
