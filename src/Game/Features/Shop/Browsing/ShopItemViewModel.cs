/*
 * Fills one card of the shop from its Item and answers whether that item can be dragged out.
 * Refresh reads everything anew and ends in Lock or Unlock, which draw the buy limit, the foot and
 * the corner mark. The messages heard in Init run Refresh again, save the one for loaded pictures,
 * which sets the picture alone. The warehouse count and LockedReason are kept between calls and
 * MayDrag relies on them, so its answer is only as fresh as the last Refresh or Lock.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Features.Shop.Buying;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rendering.Pictures;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Ui.Kit.Buttons;

namespace Halvorn.Fennic.Features.Shop.Browsing;

/// <summary>
/// The card of an item on the shelves. At its foot stands one thing: how many the warehouse holds, why it can't be had, or its price.
/// </summary>
public class ShopItemViewModel : ShopBaseViewModel, IDragObjectDataProvider
{
    /// <summary>
    /// Set in Refresh, and 0 for what is no product. Above 0 it outranks every lock, both in
    /// MayDrag and at the foot.
    /// </summary>
    private int userCount;

    public ProductCard FilledState = null!;
    public SceneObject EmptyState = null!, Loading = null!, PriceRow = null!, ExtendBuyLimitButton = null!;
    public LevelLockComponent LevelLock = null!;
    public Button Count = null!;
    public Text Limit = null!, UsualPrice = null!;

    /// <summary>Each tells of one kind of product, in the corner of the card.</summary>
    public List<BaseProductView> ProductViews { get; } = [];

    /// <summary>The player has yet to come far enough for it.</summary>
    public bool Locked => LockedReason != ShopItemLockedReason.Unlocked;

    public ShopItemLockedReason LockedReason { get; private set; } = ShopItemLockedReason.Unlocked;

    public Sprite? Sprite => Item?.Icon;
    public object? DragSource => Item;
    public Transform? DragObjectPosition => Transform;
    public DragCursorType DragCursorType => DragCursorType.Default;

    private static IShopManager Shop => ServiceLocator.GetService<IShopManager>();

    /// <summary>
    /// Needs an Item, which MayDrag checks for. Where the shop gives no construction control, a
    /// plain DragDropControle is returned, so the result here isn't null.
    /// </summary>
    public virtual DragDropControle? DragControle() =>
        Shop.GetConstructionControle(Item!, buyItem: true) is { } control ? new DragProductControl(control) : new DragDropControle();

    /// <summary>If the player can't have it or pay for it, he is told so.</summary>
    public virtual bool MayDrag()
    {
        if (Item is null) return false;
        // What the player already holds can be placed, whatever the lock or the price says.
        if (userCount > 0) return true;
        switch (LockedReason)
        {
            case ShopItemLockedReason.GuildRequired:
                ShowPopup(Loca.Get("buy_locked_no_guild_text"), Loca.Get("buy_locked_no_guild"), "icon_guild_enter");
                return false;
            case ShopItemLockedReason.UnlockRequired:
                UnlockExplanation.Show(Bus, Item);
                return false;
            case ShopItemLockedReason.MinLevel:
                LockExplanation.Show(Bus, Item, LockedReason);
                return false;
        }

        // Refresh stores a reached limit or a lack of money as Unlocked, so both are judged here.
        // A sold-out product passes without a look at its price; anything else without a price is
        // refused.
        return Item is ProductShopInfo { IsSoldOut: true } || (Item.Price is { } price && Purse.Covers(price));
    }

    [Operation]
    public void ItemSelected()
    {
        // Called by name: ShopWindow has an operation OnBuyItemClicked, and renaming it on one
        // side alone would break the click without a compile error.
        if (Item is not null) Object.Call("OnBuyItemClicked", Item);
    }

    public override void Refresh()
    {
        (FilledState.Object.ActiveSelf, EmptyState.ActiveSelf) = (Item is not null, Item is null);
        // ShopWindow empties a card by setting its Item to null. The rest may keep its old values
        // then, since FilledState is switched off.
        if (Item is not { } item) return;

        base.Refresh();
        userCount = item is ProductShopInfo ? ServiceLocator.GetService<IProductManager>().GetWarehouse().CountForZoo(item.Id) : 0;
        (FilledState.Title, FilledState.Effect, FilledState.Chosen) = (item.Translation, PopularityOf(item), item.IsSelected);
        // Null is set for other items too, or a reused card would go on showing the former
        // product.
        foreach (var view in ProductViews) view.Product = (item as ProductShopInfo)?.ProductTemplate;
        ShowPicture();

        var state = item.GetLockedState();
        // These two don't lock the card: a player short of money still sees the price, and Lock
        // finds a reached limit again from the amounts.
        if (state is ShopItemLockedReason.BuyLimitReached or ShopItemLockedReason.InsufficientBalance) Unlock();
        else Lock(state);
    }

    public void Lock(ShopItemLockedReason reason)
    {
        // Comes first, since Locked, the foot and the mark all read it.
        LockedReason = reason;
        if (Item is not { } item) return;

        var bought = Shop.GetBuyAmount(item);
        var limit = item.GetCurrentBuyLimit(ServiceLocator.GetService<IUserLevelProvider>().Level!.Level);
        // 3 bought of 5 reads "3/5". A limit of 0, or one from ShopTerms.Unlimited up, shows no
        // text.
        Limit.Content = limit is 0 or >= ShopTerms.Unlimited ? "" : $"{bought}/{limit}";
        Limit.Colour = bought < limit ? null : Theme.Colours.RedDark;
        // A locked item isn't counted as sold out, so its lock is what shows. 5 bought of 5 is
        // sold out, and so is a limit of 0, as 0 >= 0.
        ShowFoot(item, soldOut: !Locked && bought >= limit);
        ShowMark(item);
    }

    public void Unlock() => Lock(ShopItemLockedReason.Unlocked);

    protected override IEnumerable<IBasePrice> GetPrices() => Item?.Price is { } price ? [price] : [];

    protected override void Init()
    {
        base.Init();
        ListenTo<PaymentSuccessMessage>(_ => Refresh());
        ListenTo<ProductsChangedMessage>(_ => Refresh());
        ListenTo<NewShopItemsMessage>(_ => Refresh());
        ListenTo<EventsChangedMessage>(_ => Refresh());
        ListenTo<SpriteAtlasLoadedMessage>(_ => ShowPicture());
    }

    private void ShowPicture()
    {
        // A null icon keeps the loading sign up until a loaded atlas or a Refresh brings one.
        FilledState.Picture = Item?.Icon;
        Loading.ActiveSelf = FilledState.Picture is null;
    }

    private void ShowFoot(IShopItem item, bool soldOut)
    {
        // The foot is chosen in this order: held items show their count, sold-out ones the extend
        // button or else the lock, locked ones the lock, and the rest their price. With none held,
        // 5 of 5 bought and an ExtensionGain of 0, the lock appears with the buy-limit text.
        var (held, extensible) = (userCount > 0, item is ProductShopInfo { ExtensionGain: > 0 });
        (FilledState.Locked, FilledState.Closed) = (Locked && !held, soldOut && !held);

        (Count.Object.ActiveSelf, Count.Label) = (held, $"{StringUtils.FormatNumber(userCount)}x");
        ExtendBuyLimitButton.ActiveSelf = !held && soldOut && extensible;
        PriceRow.ActiveSelf = !held && !soldOut && !Locked;
        UsualPrice.Object.ActiveSelf = PriceRow.ActiveSelf && item is { Price.Discounted: true, BasePrice: IPrice };
        UsualPrice.Content = $"<s>{StringUtils.FormatNumber(item.BasePrice?.Amount ?? 0)}</s>";

        LevelLock.Object.ActiveSelf = !held && (Locked || (soldOut && !extensible));
        LevelLock.Refresh(item.MinLevel, LevelLockState.Locked);
        // A level lock keeps what the Refresh above has set. Other reasons write their icon and
        // label over it, so they must come after. Unlocked is seen here only when the item is sold
        // out, hence its buy-limit text.
        if (LockedReason == ShopItemLockedReason.MinLevel) return;

        (LevelLock.Icon, LevelLock.Label) = LockedReason switch
        {
            ShopItemLockedReason.Unlocked => (null, Loca.Get("buy_locked_buy_limit")),
            ShopItemLockedReason.UnlockRequired => ("tasks", Loca.Get("shop_item_locked_task")),
            _ => ("guild", LockExplanation.LabelOf(item, LockedReason)!),
        };
    }

    /// <summary>
    /// The first match wins, so a discount hides the "new" mark. 75 against a usual 100 gives 25;
    /// 35 against 40 gives 12.5, which Math.Round takes to the even 12. Asking for a usual Amount
    /// above 0 keeps zero out of the division; such an item, if discounted, gets the bare "%".
    /// </summary>
    private void ShowMark(IShopItem item) => (FilledState.Mark, FilledState.MarkStyle) = item switch
    {
        { Price: IPrice { Discounted: true } now, BasePrice: { Amount: > 0 } usual } =>
            ($"-{StringUtils.FormatPercent((long)Math.Round(100 - 100.0 * now.Amount / usual.Amount))}", Theme.Tones.Red),
        { Price.Discounted: true } => ("%", Theme.Tones.Red),
        { IsNew: true } when !Locked => (Loca.Get("shop_item_new"), Theme.Tones.Blue),
        _ => (null, Theme.Tones.Blue),
    };

    private static string PopularityOf(IShopItem item)
    {
        if ((item as ProductShopInfo)?.ProductTemplate.GetExtensionData<IConstructionPlan>() is not { } plan) return "";

        var popularity = ServiceLocator.GetService<IFactoryManager>().GetTemplateByPlan(plan) switch
        {
            VOAnimalTemplate animal => animal.Popularity,
            VODecorationTemplate decoration => decoration.Popularity,
            _ => 0,
        };
        // 12 becomes "+12"; 0 or less leaves the text empty, as does an item without a
        // construction plan.
        return popularity > 0 ? $"+{popularity}" : "";
    }
}
