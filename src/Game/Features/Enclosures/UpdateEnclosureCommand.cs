/*
 * Brings the data of an enclosure up to date and adds it to the transfer. With updateCells only
 * the shape is stored, and otherwise the positions of what is inside. AddTransferData reads the
 * data that ExecuteCommand writes, so it has to come second.
 */
using Halvorn.Core.Cells;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Placing;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>An enclosure has been moved or turned with all that is in it.</summary>
/// <param name="name">What the server calls it.</param>
/// <param name="enclosure">Which one.</param>
/// <param name="updateCells">Nothing has moved: it only tells its shape in the newer form.</param>
public sealed class UpdateEnclosureCommand(string name, EnclosureDataProvider enclosure, bool updateCells)
    : UpdateEntityCommand(name, enclosure)
{
    protected override void ExecuteCommand()
    {
        if (updateCells) enclosure.Data.Cells = enclosure.Serialize();

        foreach (var animal in Inside<AnimalDataProvider>())
            (animal.Data.cell_x, animal.Data.cell_y) = (animal.Owner.Spatial.Cell.X, animal.Owner.Spatial.Cell.Y);
        foreach (var thing in Inside<EnclosureObjectDataProvider>().Concat<ParkObjectDataProvider>(Inside<EnclosureDecoDataProvider>()))
        {
            // The cast drops any fraction first, so 89.9 goes in as 89.
            thing.Owner.Spatial.Rotation = PlacementRule.WithinOneTurn((int)thing.Owner.Spatial.Rotation);
            thing.UpdatePosition();
        }
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("animal_positions", CellsOf<AnimalDataProvider>());
        // Ids and positions belong together by index: the third id goes with the third position.
        // Filter or sort both alike, or animals get the wrong cells.
        data.Add("animal_ids", Inside<AnimalDataProvider>().Select(static animal => animal.Id).ToArray());
        data.Add("enclosure_object_positions", CellsOf<EnclosureObjectDataProvider>());
        data.Add("enclosure_deco_positions", CellsOf<EnclosureDecoDataProvider>());
        // Cells can't be null here once ExecuteCommand has filled it under the same flag.
        if (updateCells) data.Add("cells", Convert.ToBase64String(enclosure.Data.Cells!));
    }

    /// <summary>
    /// With updateCells this is empty, so the loops above do nothing and the position keys are sent
    /// with empty arrays.
    /// </summary>
    private IEnumerable<T> Inside<T>() where T : class => updateCells ? [] : enclosure.Container.GetContainedModules<T>();

    private Cell[] CellsOf<T>() where T : ParkObjectDataProvider =>
        [.. Inside<T>().Select(static inside => Cell.GetCell(inside.Data.cell_x, inside.Data.cell_y))];
}
