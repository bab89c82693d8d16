using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Rendering.Models;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Items;

/// <inheritdoc cref="IProductManager"/>
public sealed class ProductManager(IMessageBus messageBus) : InitializableService(messageBus), IProductManager, ITemplateRequester
{
    private readonly List<IProductTemplateExtender> handlers = [];
    private List<VOProductTemplate> templates = [];
    private WarehouseManager warehouse = null!;

    public IWarehouseManager GetWarehouse() => warehouse;

    public IReadOnlyList<IProductTemplate> GetTemplates() => templates;

    public IProductTemplate? GetTemplate(string id) => templates.Find(template => template.Id.Value == id);

    public void RegisterProductInfoHandler(IProductTemplateExtender handler)
    {
        if (!handlers.Contains(handler)) handlers.Add(handler);
    }

    public ITemplateRequest GetRequest() => new TemplateRequest<GetProductsResponse>(HandleProducts, "products", "getProducts");

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<UserDataReceivedMessage>(message => warehouse = new(Bus, message.UserData.Warehouse)));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() { }

    private void HandleProducts(GetProductsResponse response, bool cached)
    {
        foreach (var template in response.Templates)
        foreach (var handler in handlers)
            try
            {
                if (handler.GetExtensionData(template, template.ExtensionInfoToken) is { } piece) template.AddExtensionData(piece);
            }
            catch (JsonException error) { Log.Warning($"A part of {template.Id} is left out: {error.Message}"); }
        templates = response.Templates;
    }
}
