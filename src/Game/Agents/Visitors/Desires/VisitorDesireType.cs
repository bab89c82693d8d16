namespace Halvorn.Fennic.Agents.Visitors.Desires;

/// <summary>What visitors wish there were more of.</summary>
public enum VisitorDesireType
{
    Animals = 0,
    Stores = 1,
    Toilets = 2,
    Decorations = 3,
}
