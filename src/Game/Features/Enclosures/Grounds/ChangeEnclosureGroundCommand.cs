/*
 * Gives an enclosure another floor texture and takes one piece of that floor out of the warehouse.
 * The constructor notes the warehouse product, ExecuteCommand changes the enclosure and the stock,
 * and AddTransferData names enclosure, floor and product for the server.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Warehouse;

namespace Halvorn.Fennic.Features.Enclosures.Grounds;

/// <summary>The player lays a floor from the warehouse in an enclosure.</summary>
public class ChangeEnclosureGroundCommand : AbstractCommand
{
    private readonly EnclosureDataProvider enclosure;
    private readonly VOEnclosureGroundTemplate ground;
    private readonly IWarehouseManager warehouse = ServiceLocator.GetService<IProductManager>().GetWarehouse();
    private readonly IUserProduct? stack;

    public ChangeEnclosureGroundCommand(EnclosureDataProvider enclosure, VOEnclosureGroundTemplate ground)
    {
        (this.enclosure, this.ground, BatchCategory) = (enclosure, ground, BatchType.Instant);
        // Looked up before ExecuteCommand takes a piece away, as the last piece may leave no
        // product to find. If there is none, a null id is sent.
        stack = warehouse.GetProduct(ground.ProductId);
    }

    public override string CommandName => "applyEnclosureGround";

    protected override void ExecuteCommand()
    {
        // The record keeps the texture, and the next call changes the enclosure itself.
        enclosure.Data.groundMat = ground.GroundTexture;
        enclosure.ChangeEnclosureGround(ground.GroundTexture);
        warehouse.RemoveProduct(ground.ProductId, 1, used: false);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("enclosure_instance_id", enclosure.Id);
        data.Add("enclosure_ground_id", ground.Id);
        data.Add("user_product_id", stack?.Id);
    }
}
