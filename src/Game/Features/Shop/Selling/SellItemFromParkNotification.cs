/*
 * Asks whether a thing in the park is to be sold, and sells it in two steps. ProcessData finds the
 * product and shop item behind the park object and fills the card, the hint and the price. Sell
 * merely commits the removal of the entity; the coins follow in OnRemoved, when the removal
 * message brings the warehouse stack that the thing went into. The item and its entity are kept
 * between these steps and dropped on closing.
 */
using Halvorn.Core.Entities;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Features.TreasureChests;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Shop.Selling;

/// <summary>Sells something that stands in the park: it goes into the warehouse, and is sold from there at once.</summary>
public sealed class SellItemFromParkNotification : AbstractNotification<SellItemFromParkNotificationData>
{
    private ParkObjectDataProvider? item;
    private IShopItem? shopInfo;

    /// <summary>The item has let go of it by the time its removal is announced.</summary>
    private GameEntity? entityToRemove;

    public ProductCardView CardView = null!;
    public PriceDisplayConfig TotalSellPrice = null!;
    public HintViewModel Hint = null!;

    /// <summary>One of the two is there: some things nobody buys.</summary>
    public SceneObject Offer = null!, NoOffer = null!;

    [Operation]
    public void Sell()
    {
        // Without a shop item there is no buyer, so the thing stays in the park.
        if (shopInfo is not null) item?.CommitEntityRemoval(duplicateRemoval: false);
    }

    [Operation]
    public override void Close()
    {
        (item, entityToRemove) = (null, null);
        base.Close();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        // The player receives this sum, so his balance is not to be checked against it.
        TotalSellPrice.CheckForSufficentBalance = false;
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<GameEntityRemovedMessage>(OnRemoved);
    }

    protected override void ProcessData(SellItemFromParkNotificationData data)
    {
        (item, entityToRemove) = (data.DataProvider, data.DataProvider.Owner);
        var product = Services.GetService<IConstructionManager>().GetPlanForObject(item.TemplateName, item.Data.VariantId)!.ProductTemplate;
        shopInfo = product.GetExtensionData<IShopItem>();

        var info = item.GetUserProductInfo();
        CardView.SetData(product, overrideUpgrade: entityToRemove?.GetModule<UpgradeModule>()?.CurrentStage ?? 0, userProductInfo: info);
        // What it costs in the shop would be taken for what it brings.
        CardView.PriceDisplayConfig.Price = null;
        Hint.Config = new("sell_animal_notification", WhatIsLost(item));
        Hint.Refresh();

        (Offer.ActiveSelf, NoOffer.ActiveSelf) = (shopInfo is not null, shopInfo is null);
        // A user product may change the price; without one the plain sell price is shown, so 50
        // stays 50.
        if (shopInfo is { SellPrice: var coins })
            TotalSellPrice.Price = new VOPrice(info?.GetModifiedSellPrice(coins) ?? coins, Currency.Default);
    }

    private static string WhatIsLost(ParkObjectDataProvider item)
    {
        if (item is not EnclosureDataProvider enclosure)
            return Loca.Get(item.Owner.GetModule<TreasureChestModule>() is { IsFull: true } ? "sell_full_chest_hint" : "sell_thing_hint");

        // One object being upgraded is enough to add the second warning to the hint.
        var inWork = enclosure.Container.GetContainedModules<EnclosureObjectDataProvider>().Any(static thing => thing.IsBeingUpgraded);
        return Loca.Get("sell_enclosure_hint") + (inWork ? $" {Loca.Get("remove_entity_under_construction_content")}" : "");
    }

    private void OnRemoved(GameEntityRemovedMessage message)
    {
        // Removals of other entities arrive here too. The entity is compared, not the item, and
        // after Close the field is null, so a later removal no longer matches.
        if (message.GameEntity != entityToRemove) return;
        // Sells exactly one piece, from the stack named by the message. If the message has no
        // stack nothing is paid, but the popup still closes.
        if (shopInfo is not null && message.UserProduct is { } stack) Services.GetService<IShopManager>().SellItem(shopInfo, 1, stack.Id);
        Close();
    }
}
