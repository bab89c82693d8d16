/*
 * Reports the cell, rotation and id from an entity's record, read when the transfer data is
 * gathered.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Park.Commands;

/// <summary>Something in the park has been moved or turned.</summary>
public class UpdateEntityCommand(string name, ParkObjectDataProvider entity) : AbstractCommand
{
    public override string CommandName => name;

    /// <summary>
    /// Empty because the move is done elsewhere: the record must already hold the new cell and
    /// rotation.
    /// </summary>
    protected override void ExecuteCommand() { }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("cell_x", entity.Data.cell_x);
        data.Add("cell_y", entity.Data.cell_y);
        data.Add("rotation", entity.Data.Rotation);
        data.Add("instance_id", entity.Data.Id);
    }
}
