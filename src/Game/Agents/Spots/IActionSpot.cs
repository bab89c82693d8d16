using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Agents.Spots;

/// <summary>A place in the park where an agent does something.</summary>
public interface IActionSpot
{
    Vector3 WorldPos { get; }

    /// <summary>Where a passer-by stops for it: the middle of a cell, or the very place.</summary>
    Vector3 StandPos { get; }

    /// <summary>What an agent looks at there.</summary>
    Vector3 OwnerPos { get; }

    Cell Cell { get; }

    /// <summary>That a visitor who comes by uses it, from 0 to 1.</summary>
    float Chance { get; }

    bool Occupied { get; }

    /// <summary>Where this agent has to stand for its animation.</summary>
    Vector3 CalcInteractionPos(IAgentController controller, GameEntity entity);

    bool MayInteract(GameEntity entity);

    /// <summary>Who has taken it gives it back by <see cref="UnOccupy"/>, however his errand ends.</summary>
    void Occupy();

    void UnOccupy();

    /// <summary>Gives an agent that has arrived the jobs of this place.</summary>
    /// <param name="onDone">Called when they are done, by the kinds that know when that is.</param>
    void ExecuteAction(GameEntity entity, Action? onDone);
}
