/*
 * Keeps the product templates as a list and by id, lets features attach data to them, and builds
 * the warehouse. When the request from GetRequest is answered, the new templates replace the old
 * ones and each registered handler extends them; a handler that registers later is run over the
 * templates already held, so either order works. The player's record is matched against these
 * templates, so they have to be there before it arrives. Questions about locks go to helpers made
 * for the one call, which share the registered sources.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Items.Locks;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Rules.Login;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Items;

/// <inheritdoc cref="IProductManager"/>
public sealed class ProductManager : InitializableService, IProductManager, ITemplateRequester
{
    private readonly List<IProductTemplateExtender> handlers = [];
    private readonly Dictionary<string, VOProductTemplate> byId = [];
    private readonly Dictionary<ProductLockReason, IProductSource> sources = [];
    private List<VOProductTemplate> templates = [];
    private WarehouseManager warehouse = null!;

    /// <summary>It hears of the player's record before the views that ask for his warehouse then.</summary>
    public ProductManager(IMessageBus messageBus) : base(messageBus) => messageBus.Subscribe<UserDataReceivedMessage>(OnUserReceived);

    /// <summary>
    /// Null until the player's record has arrived. Each record makes a new warehouse, so a
    /// reference kept from before shows the old stacks.
    /// </summary>
    public IWarehouseManager GetWarehouse() => warehouse;

    public void RegisterProductInfoHandler(IProductTemplateExtender handler)
    {
        // A second registration would extend each template twice with the same data.
        if (handlers.Contains(handler)) return;
        handlers.Add(handler);
        foreach (var template in templates) Extend(template, handler);
    }

    public IProductTemplate GetTemplate(string id) => FindTemplate(id) ?? throw new KeyNotFoundException(Unknown(id));

    public IProductTemplate? FindTemplate(string id) => byId.GetValueOrDefault(id);

    public IReadOnlyList<IProductTemplate> GetTemplates() => templates;

    /// <summary>
    /// An id without a value counts as no id, and a new one is made. The product isn't put into the
    /// warehouse and its Count stays 0; an unknown productId throws.
    /// </summary>
    public IUserProduct CreateUserProduct(string productId, IUserProductInfo? info = null, MongoId? userProductId = null) =>
        new VOUserProduct
        {
            ProductTemplate = GetTemplate(productId),
            Id = userProductId?.Value is null ? MongoId.CreateNew() : userProductId,
            ProductId = productId,
            Info = info,
        };

    public ProductLockReason GetLockReason(IProductTemplate? product) => new ProductLocks(this, sources).ReasonFor(product);

    public void ShowLockReason(ProductLockReason reason, IProductTemplate product) =>
        new ProductLockPopups(Bus, this, sources).Show(reason, product);

    public bool IsOffered(ProductLockReason source, IProductTemplate product) => new ProductLocks(this, sources).IsOffered(source, product);

    public void OpenSource(ProductLockReason source, IProductTemplate product) =>
        new ProductLockPopups(Bus, this, sources).Go(source, product);

    /// <summary>
    /// One source for each reason: a later one takes the place of the earlier.
    /// </summary>
    public void RegisterProductSource(ProductLockReason reason, IProductSource source) => sources[reason] = source;

    public ITemplateRequest GetRequest() => new TemplateRequest<GetProductsResponse>(OnGetProductsResponse, "products", "getProducts");

    protected override void InitializeSelf() => IsInitializedSelf = true;

    /// <summary>
    /// Only the templates go; handlers, sources and the warehouse stay.
    /// </summary>
    protected override void DeInitializeSelf() => Keep([]);

    /// <summary>The cache holds what the server has said and no more, so the features are asked either way.</summary>
    private void OnGetProductsResponse(GetProductsResponse response, bool cached)
    {
        // All templates are indexed before the first handler runs, so a handler can look up any
        // other product by its id.
        Keep(response.Templates);
        foreach (var template in templates)
        foreach (var handler in handlers)
            Extend(template, handler);
    }

    /// <summary>A stack of something unknown stays on the server, and the player doesn't see it.</summary>
    private void OnUserReceived(UserDataReceivedMessage message)
    {
        List<VOUserProduct> known = [];
        foreach (var stack in message.UserData.Warehouse)
            if (FindTemplate(stack.ProductId) is { } template)
            {
                stack.ProductTemplate = template;
                known.Add(stack);
            }
            else Log.Warning(Unknown(stack.ProductId));
        warehouse = new(Bus, this, known);
    }

    private void Keep(List<VOProductTemplate> all)
    {
        templates = all;
        byId.Clear();
        // If two templates share an id, lookups find the first, while the list still holds both.
        foreach (var template in all) byId.TryAdd(template.Id.ToString(), template);
    }

    private static void Extend(VOProductTemplate template, IProductTemplateExtender handler)
    {
        // Unreadable data costs the product just this one piece; other handlers still add theirs.
        // Exceptions that aren't JsonException go on to the caller.
        try { template.AddExtensionData(handler.GetExtensionData(template, template.ExtensionInfoToken)); }
        catch (JsonException error) { Log.Warning($"A part of {template.Id} is left out: {error.Message}"); }
    }

    private static string Unknown(string id) =>
        $"Couldn't find product template for {id} in Version {GameVersion.Current}. Please check config.";
}
