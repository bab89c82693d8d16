using Halvorn.Core.Entities;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Keeps as many people in the park on the screen as its popularity draws.</summary>
public interface IVisitorManager
{
    /// <summary>How many the player's park draws now, with the needs that are open in it.</summary>
    int CurrentVisitors { get; }

    /// <summary>How many the player's park draws when all is well in it.</summary>
    int CalcMaxVisitors();

    int CalcMaxVisitors(Instance instance);

    int CalcMaxVisitors(int popularity);

    /// <summary>A newcomer is to walk in. That he has paid is published once in any case, also if he never gets there.</summary>
    void SpawnEntranceVisitor(float paidTicketPrice, GameEntity ticketOffice);

    /// <summary>So many more stand on the paths at once.</summary>
    void DebugSpawnVisitor(int count);
}
