/*
 * Lets a cleaner, and nobody else, work at a piece of litter. ExecuteAction hands CollectWaste to
 * the base class, which calls it after the animation if the piece still exists.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Rules.Waste;

namespace Halvorn.Fennic.Features.Waste.Pieces;

/// <summary>Where a cleaner stands to pick up a piece of litter.</summary>
public class WasteActionSpot : CleaningActionSpot
{
    public WasteActionSpot(Cell cell, WasteDataProvider dataProvider, Vector3 ownerPos) : base(cell, dataProvider) =>
        (DataProvider, OwnerPos) = (dataProvider, ownerPos);

    public WasteDataProvider DataProvider { get; }

    public override bool MayInteract(GameEntity entity) => MayClean(entity);

    public override void ExecuteAction(GameEntity entity, Action? onDone) => Clean(entity, "default_collectTrash", CollectWaste);

    private void CollectWaste(VOEmployee employee)
    {
        var wasteManager = ServiceLocator.GetService<IWasteManager>();
        // Asked only now, as the sum may have changed during the animation. With less than one
        // piece on the books nothing is removed, so WasteRemoved can't push the sum below zero.
        if (wasteManager.SpawnedWaste >= Litter.Piece) new EmployeeCollectWasteCommand(DataProvider, employee, wasteManager).Execute();
    }
}
