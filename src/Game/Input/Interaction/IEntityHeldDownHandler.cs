using Halvorn.Core.Cells;

namespace Halvorn.Fennic.Input.Interaction;

/// <summary>Does something when the pointer rests on its entity.</summary>
public interface IEntityHeldDownHandler
{
    void EntityHeldDown(Cell cell);
}
