namespace Halvorn.Fennic.Agents.Visitors.Desires;

/// <summary>Hands out wishes for what the player's park has too little of.</summary>
public interface IVisitorDesireManager
{
    /// <summary>None if all are taken.</summary>
    IVisitorDesire? AssignDesire(VisitorData visitor);

    /// <summary>His desire waits for somebody else.</summary>
    void UnassignDesire(VisitorData visitor);

    List<VOVisitorDesire> GetAssignedDesires();
}
