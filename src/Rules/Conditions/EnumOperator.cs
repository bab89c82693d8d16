namespace Halvorn.Fennic.Rules.Conditions;

/// <summary>How a rarity is compared with the one that is asked for.</summary>
public enum EnumOperator
{
    equals = 0,
    equalsOrLess = 1,
    equalsOrGreater = 2,
}
