/*
 * Holds the defaults for a spot bound to one cell, whose position follows from that cell; a
 * subclass decides who may interact and what is then done.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Park;

namespace Halvorn.Fennic.Agents.Spots;

/// <summary>A spot that is one of the cells around a thing.</summary>
public abstract class AbstractActionSpot(Cell cell) : IActionSpot
{
    public virtual Vector3 WorldPos => Cell.ToWorldPos();
    /// <summary>
    /// Half a cell along X and Z leads from the cell's corner to its middle.
    /// </summary>
    public virtual Vector3 StandPos => WorldPos + new Vector3(0.5f, 0, 0.5f);
    public virtual Vector3 OwnerPos { get; protected set; }
    public virtual Cell Cell => cell;
    public virtual float Chance => 0.2f;
    /// <summary>
    /// A flag, not a count: one UnOccupy frees the spot however often Occupy was called.
    /// </summary>
    public virtual bool Occupied { get; protected set; }

    public virtual Vector3 CalcInteractionPos(IAgentController controller, GameEntity entity) => WorldPos;
    public abstract bool MayInteract(GameEntity entity);
    public virtual void Occupy() => Occupied = true;
    public virtual void UnOccupy() => Occupied = false;
    public abstract void ExecuteAction(GameEntity entity, Action? onDone);
}
