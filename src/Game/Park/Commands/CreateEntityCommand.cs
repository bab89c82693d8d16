/*
 * Finishes the placing of an entity that already exists, and describes it for the server by
 * template, cell, rotation and id.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Park.Commands;

/// <summary>Something stands in the park that wasn't there before.</summary>
public class CreateEntityCommand(ParkObjectDataProvider entity) : AbstractCommand
{
    public override string CommandName { get; } = entity.CreateAction;

    protected ParkObjectDataProvider Entity => entity;

    protected override void ExecuteCommand()
    {
        entity.PlaySound();
        // A record that already has an id keeps it. Otherwise one is made before the message goes
        // out, so listeners find the entity with its id and in its default state.
        if (entity.Data.Id.Value is null) entity.Data.Id = MongoId.CreateNew();
        entity.Owner.CurrentState = GameEntityState.Default;
        Bus.Publish(new GameEntityBuiltMessage(this, entity.Owner));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("prototype_id", entity.Template.Id);
        data.Add("cell_x", entity.Owner.Spatial.Cell.X);
        data.Add("cell_y", entity.Owner.Spatial.Cell.Y);
        data.Add("rotation", entity.Data.Rotation);
        data.Add("forced_id", entity.Data.Id);
    }
}
