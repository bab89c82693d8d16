/*
 * Keeps the player's avatar and finds what it can wear. GetExtensionData attaches a
 * VOEquipmentTemplate to each product that has "avatar_info", and Equipment picks those products
 * out again. Load supplies the looks by group, which GetEquipmentDefinition joins to a piece
 * through its GroupId. The avatar comes with UserDataReceivedMessage, is changed in place and goes
 * out through SaveChanges.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Resources;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Features.Avatars;

/// <inheritdoc cref="IAvatarManager"/>
public sealed class AvatarManager : InitializableService, IAvatarManager, IProductTemplateExtender, IGraphLoader
{
    private readonly IProductManager products;
    /// <summary>
    /// Keyed by group and not by product, so the colours of a piece share one look.
    /// </summary>
    private readonly Dictionary<string, EquipmentDefinition> definitions = [];

    public AvatarManager(IMessageBus messageBus, IProductManager products) : base(messageBus)
    {
        this.products = products;
        products.RegisterProductInfoHandler(this);
    }

    public VOAvatar Avatar { get; private set; } = new();

    /// <summary>
    /// Walked anew at each use, so GetEquipment is a search through the products.
    /// </summary>
    public IEnumerable<IEquipmentTemplate> Equipment =>
        products.GetTemplates().Select(static product => product.GetExtensionData<IEquipmentTemplate>()).OfType<IEquipmentTemplate>();

    public IEquipmentTemplate? GetEquipment(string id) => Equipment.FirstOrDefault(piece => $"{piece.ProductTemplate.Id}" == id);

    public void SaveChanges() => new ChangeAvatarCommand(Avatar).Execute();

    public bool HasEquipmentUnlocked(string equipmentId) => products.GetWarehouse().GetProductCount(equipmentId) > 0;

    public void UnlockEquipment(IEquipmentTemplate equipment)
    {
        var shop = ServiceLocator.GetService<IShopManager>();
        // Without a shop item nothing happens and no message is sent.
        if (shop.GetItem(equipment.ProductTemplate.Id, ignorePark: true) is not { } item) return;
        shop.BuyItem(item, 1, showConfirmation: true, onBuyHandled: bought =>
        {
            if (bought) Bus.Publish(new EquipmentUnlockedMessage(this, equipment));
        });
    }

    /// <summary>
    /// An unknown product and a group that Load didn't bring both end in a KeyNotFoundException.
    /// </summary>
    public EquipmentDefinition GetEquipmentDefinition(string id) =>
        definitions[GetEquipment(id)?.GroupId ?? throw new KeyNotFoundException($"Nobody can wear \"{id}\".")];

    public IProductTemplateExtension? GetExtensionData(IProductTemplate template, JToken raw)
    {
        if (raw["avatar_info"]?.Read<VOEquipmentTemplate>() is not { } equipment) return null;
        // The JSON has no link back to the product, yet GetEquipment compares by the product's id,
        // so it is set here.
        equipment.ProductTemplate = template;
        return equipment;
    }

    /// <summary>The first definition of a name counts.</summary>
    public void Load(IGraphSerializer node)
    {
        foreach (var piece in node.GetChildNodes("equipment"))
            definitions.TryAdd(piece.GetAttribute("name", ""), new(
                piece.GetAttribute("maleskin", ""), piece.GetAttribute("femaleskin", ""), piece.GetAttribute("resourcepack", "")));
    }

    protected override void InitializeSelf()
    {
        // Replaces the whole object: whoever kept the earlier Avatar no longer holds the player's.
        AddSubscribtionForCleanup(Bus.Subscribe<UserDataReceivedMessage>(message => Avatar = message.UserData.Avatar));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() { }
}
