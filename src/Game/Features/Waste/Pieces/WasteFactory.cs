/*
 * Builds the entity for a VOWaste in two steps: AddModules gives it pin, data and interaction
 * modules, and ModifyEntity finds its cell and turns it at random. A cell off the strolling areas
 * is replaced, and the new one is written back to the data.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Core.Util;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Waste.Pieces;

/// <summary>Makes the pieces of litter, and sees to it that they lie on a path.</summary>
public class WasteFactory(IMessageBus messageBus, IInstanceManager instances) : DataEntityFactory<VOWaste>(messageBus)
{
    private PathManager Paths => instances.Own.PathManager;

    protected override void AddModules(GameEntity entity, VOWaste data)
    {
        // Made first, because the WasteDataProvider needs it to show its pin.
        var pins = new PinModule(MessageBus, instances);
        entity.AddModule(pins);
        entity.AddModule(new WasteDataProvider(data, Paths, pins, ServiceLocator.GetService<IWasteManager>()));
        entity.AddModule(new EntityInteractionModule());
    }

    protected override void ModifyEntity(GameEntity entity, VOWaste data)
    {
        // A cell on a strolling area stays. Otherwise a random such area supplies the cell; if the
        // park has none, the old cell is kept. Inside leaves out the edges when the area is wider
        // than 2: from 10 to 14 it gives 11 or 12, from 10 to 12 it gives 10 or 11.
        if (Paths.GetNavRectContainingCell(Cell.GetCell(data.CellX, data.CellY)) is not { StrollingArea: true }
            && Paths.GetNavRectsInPark(strollingAreasOnly: true).Randomized().FirstOrDefault()?.Area is { } area)
            (data.CellX, data.CellY) = (Inside(area.X, area.X2), Inside(area.Y, area.Y2));
        // One of 0, 90, 180 or 270 degrees.
        entity.Spatial.Rotation = 90 * Dice.Shared.Next(4);
        // Reads the cell from the data again, as it may just have been replaced.
        entity.Spatial.MoveTo(Cell.GetCell(data.CellX, data.CellY));
        entity.CurrentState = GameEntityState.Default;
    }

    /// <summary>Away from the kerb, where the tile is wide enough for that.</summary>
    private static int Inside(int from, int to) => to - from > 2 ? Dice.Shared.Next(from + 1, to - 1) : Dice.Shared.Next(from, to);
}
