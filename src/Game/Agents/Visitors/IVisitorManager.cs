namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Lets people into the player's park.</summary>
public interface IVisitorManager
{
    /// <summary>How many come at a time.</summary>
    int CalcMaxVisitors();
}
