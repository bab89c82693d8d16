using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Users;

namespace Halvorn.Fennic.Features.Items;

/// <inheritdoc cref="IProductManager"/>
public sealed class ProductManager(IMessageBus messageBus) : InitializableService(messageBus), IProductManager, ITemplateRequester
{
    private List<VOProductTemplate> templates = [];
    private WarehouseManager warehouse = null!;

    public IWarehouseManager GetWarehouse() => warehouse;

    public IReadOnlyList<IProductTemplate> GetTemplates() => templates;

    public IProductTemplate? GetTemplate(string id) => templates.Find(template => template.Id.Value == id);

    public ITemplateRequest GetRequest() =>
        new TemplateRequest<GetProductsResponse>((response, _) => templates = response.Templates, "products", "getProducts");

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<UserDataReceivedMessage>(message => warehouse = new(Bus, message.UserData.Warehouse)));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() { }
}
