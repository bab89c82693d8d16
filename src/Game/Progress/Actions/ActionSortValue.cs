namespace Halvorn.Fennic.Progress.Actions;

/// <summary>The order in which rewards are shown.</summary>
public enum ActionSortValue
{
    Follower = 0,
    Products = 1,
    Balance = 2,
    Xp = 3,
    Stamp = 4,
}
