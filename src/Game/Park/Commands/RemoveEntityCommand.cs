using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Integrations.PushNotifications;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Park.Commands;

/// <summary>
/// The player has put something from the park into the warehouse. Several of one kind that leave at the same moment go to the server
/// together. It reckons by that moment what each remembers, such as how long a baby stays small.
/// </summary>
/// <param name="name">Differs by kind.</param>
/// <param name="removed">What it was.</param>
/// <param name="duplicateRemoval">The server has stored it twice, and keeps one.</param>
public class RemoveEntityCommand(string name, ParkObjectDataProvider removed, bool duplicateRemoval) : AbstractCommand
{
    private const string ProductList = "product_list", DoubleIds = "double_ids";

    private readonly string id = removed.Id;
    private readonly EpochTime moment = EpochTime.NOW();
    private MongoId? stack;

    public override string CommandName => name;

    public override bool CanBeMerged(ICommand? command) => command is RemoveEntityCommand earlier && command.CommandName == name
        && earlier.moment == moment
        && command.TransferData.ContainsKey(DoubleIds) == duplicateRemoval && !ListIn(command.TransferData).ContainsKey(id);

    public override void Merge(Dictionary<string, object?> previousData) => ListIn(previousData).Add(id, stack);

    /// <summary>Takes a thing out of the park and puts it into the warehouse.</summary>
    /// <returns>The stack that has taken it.</returns>
    public static MongoId Store(object sender, ParkObjectDataProvider removed, bool recalcPopularity)
    {
        var (entity, stored) = (removed.Owner, PutAway(removed));
        Bus.Publish(new EntityRemovingMessage(sender, entity, recalcPopularity));
        foreach (var module in entity.GetModules<IPushNotificationProvider>()) module.CancelNotifications();
        entity.EntityManager.RemoveEntity(entity);
        Bus.Publish(new GameEntityRemovedMessage(sender, entity, removed.Template, stored, recalcPopularity));
        return stored.Id;
    }

    /// <summary>Puts it into the warehouse, with all that it remembers. Whatever stands in the park is still there.</summary>
    public static IUserProduct PutAway(ParkObjectDataProvider removed)
    {
        var product = ServiceLocator.GetService<IConstructionManager>().GetPlanForObject(removed.TemplateName, removed.Data.VariantId)
            ?.ProductTemplate ?? throw new InvalidOperationException($"No product becomes a {removed.TemplateName}.");
        return ServiceLocator.GetService<IProductManager>().GetWarehouse()
            .AddProduct(product.Id.ToString(), 1, increaseXpCount: false, removed.GetUserProductInfo());
    }

    protected override void ExecuteCommand()
    {
        stack = Store(this, removed, recalcPopularity: true);
        Sounds.PlaySound("remove_object");
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add(ProductList, new Dictionary<string, MongoId?> { [id] = stack });
        if (duplicateRemoval) data.Add(DoubleIds, 1);
    }

    private static Dictionary<string, MongoId?> ListIn(Dictionary<string, object?> data) =>
        (Dictionary<string, MongoId?>)data[ProductList]!;
}
