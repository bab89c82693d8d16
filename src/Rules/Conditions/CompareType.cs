namespace Halvorn.Fennic.Rules.Conditions;

/// <summary>On which side of its target a balance has to be. The target itself counts for both.</summary>
public enum CompareType
{
    GreaterThan = 0,
    LessThan = 1,
}
