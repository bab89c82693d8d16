using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Rehab.Offers;
using Halvorn.Fennic.Features.Shop.Buying;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Shop.Browsing;

/// <summary>
/// The shop. It begins with a tile for each main category; behind a tile, tabs choose the items. A click on an item asks how many, and an
/// item that is dragged out is placed in the park.
/// </summary>
public sealed class ShopWindow : BaseWindow<ShopWindowAction>, IPlacementOrigin
{
    public const string HINT_TYPE = "hint_shop";

    /// <summary>The open categories, from the main one down.</summary>
    private readonly List<ShopCategoryHierarchy> hierarchy = [];

    private IShopManager shop = null!;
    private ShopTree tree = null!;
    private ShopItemComparer? order;
    private ShopFilter? activeFilter;
    private SwipeListContentProvider<ShopItemViewModel, IShopItem>? entries;

    public SwipeListConfig ItemListConfig = null!, CategoryListConfig = null!;
    public ListConfig CategoryTabsList = null!;
    public ShopCrumbs? BreadCrumbs;
    public ScrollView Tabs = null!;
    public IconButton? BackButton;
    public SceneObject Tiles = null!, Shelves = null!, NothingHere = null!;

    /// <summary>Off for one opening when the window only comes back.</summary>
    public bool AllowShowNextHint { get; set; } = true;

    private IParkTemplate Park => Services.GetService<IInstanceManager>().Current.ParkManager.ParkTemplate;

    [Operation]
    public void OnCategoryClicked(ShopCategoryHierarchy node) => Open(node, wanted: []);

    [Operation]
    public void OnBreadCrumbClicked(ShopCategoryHierarchy node)
    {
        if (node.Category == ShopCategory.All) ClearFilter();
        else OnCategoryClicked(node);
    }

    /// <summary>Goes back to the tiles; from a page of a sub-category, to the tabs above it.</summary>
    [Operation]
    public void ClearFilter()
    {
        if (hierarchy is [var main, _, _] && tree.Below(main).FirstOrDefault(tab => tree.Below(tab).Count == 0) is { } plain)
            Open(main, [plain.Category]);
        else ShowTiles();
    }

    /// <summary>One step back, and out of the shop at last.</summary>
    [Operation]
    public void OnWindowToggle()
    {
        if (Shelves.ActiveSelf) ClearFilter();
        else OnCloseClicked();
    }

    [Operation]
    public void OnBuyItemClicked(IShopItem item)
    {
        shop.ToggleNew(item, false);
        var state = item is ProductShopInfo { IsSoldOut: true } ? ShopItemLockedReason.BuyLimitReached : item.GetLockedState();
        if (state == ShopItemLockedReason.UnlockRequired) UnlockExplanation.Show(Bus, item);
        else if (state == ShopItemLockedReason.BuyLimitReached) LockExplanation.Show(Bus, item, state);
        else
        {
            Bus.Show(new ShowPopupMessage(this, typeof(BuyItemNotification), null, new BuyItemNotificationData(item)
            {
                Title = Loca.Get(
                    state is ShopItemLockedReason.Unlocked or ShopItemLockedReason.InsufficientBalance
                        ? "buy_item_popup_how_many" : "shop_level_required_title"),
                LockedState = state,
                MaxBuyAmount = item.Price is { } price ? Services.GetService<IBalanceProvider>().GetMaxPossibleBuyAmount(price) : 0,
            }));
        }
    }

    [Operation]
    public void OnShopTooltipShown(IShopItem item) => shop.ToggleNew(item, false);

    [Operation]
    public void ShowStartHint()
    {
        if (AllowShowNextHint) Bus.Publish(new ShowHintMessage(this, new HintConfig(HINT_TYPE, Loca.Get("hint_shop"))));
        AllowShowNextHint = true;
    }

    [Operation]
    public void Restore() => Object.ActiveSelf = true;

    [Operation]
    public void Remember() => Object.ActiveSelf = false;

    public bool PrepareReturn()
    {
        AllowShowNextHint = false;
        return true;
    }

    protected override void registerServices()
    {
        base.registerServices();
        shop = Services.GetService<IShopManager>();
    }

    protected override void Init()
    {
        base.Init();
        tree = new ShopTree(Park, shop.GetItems());
        // Who has placed something finds the shelf as he left it.
        if (AllowShowNextHint) order = null;
        order ??= new(Services.GetService<IProductManager>(), Services.GetService<IUserLevelProvider>().Level!.Level, Park.Type);
        ListenTo<BuyItemMessage>(message =>
        {
            if (message.Item.GetLockedState() == ShopItemLockedReason.Unlocked) OnBuyItemClicked(message.Item);
        });
        ListenTo<PinClickedMessage>(_ => OnCloseClicked());
        ListenTo<ShowPopupMessage>(OnPopupOpened);

        if (FollowAction()) return;
        if (WindowAction?.Filter is { } filter) ShowFiltered(filter);
        else ShowTiles();
    }

    protected override void LateInit()
    {
        base.LateInit();
        ShowStartHint();
    }

    protected override void DeInit()
    {
        base.DeInit();
        Bus.Publish(new HideHintMessage(this, HINT_TYPE));
    }

    protected override void OnWindowActionChanged() => FollowAction();

    /// <returns>False if it names neither an item nor categories.</returns>
    private bool FollowAction()
    {
        if (WindowAction?.SearchId is { } id) NavigateToItem(id);
        else if (WindowAction?.Categories is { } categories) NavigateToCategories(categories);
        else return false;
        return true;
    }

    private void NavigateToItem(MongoId id)
    {
        var item = shop.GetItem(id);
        var wanted = item?.Categories ?? [];
        var main = tree.MainCategories.Find(main =>
            wanted.Contains(main.Category) && (main.SubCategories is null or [] || main.SubCategories.Any(wanted.Contains)));
        if (main is null) ShowTiles();
        else if (Open(main, wanted)) entries!.JumpToItem(listed => listed == item);
    }

    private void NavigateToCategories(IReadOnlyList<ShopCategory> wanted)
    {
        var main = tree.MainCategories.Find(main => wanted.Contains(main.Category))
            ?? tree.MainCategories.Find(main => main.SubCategories?.Any(wanted.Contains) == true);
        if (main is null) ShowTiles();
        else Open(main, wanted);
    }

    private void ShowTiles()
    {
        hierarchy.Clear();
        (Tiles.ActiveSelf, Shelves.ActiveSelf) = (true, false);
        CategoryListConfig.Columns = CategoryListConfig.ItemsPerPage = Math.Clamp(tree.MainCategories.Count, 1, 6);
        CategoryListConfig.Show(tree.MainCategories, (ShopCategoryViewModel tile, ShopCategoryHierarchy main) => tile.SetData(main, Park));
        if (IsOpen) return;

        // They follow the opening window by a moment, so that no single frame has to paint both.
        CategoryListConfig.Alpha = 0;
        Theme.Motions.Follow.Start(this, share => CategoryListConfig.Alpha = share).After(2 * Theme.Motions.Stagger);
    }

    /// <summary>Goes down from a node until there are items: by the wanted categories where it can, else by the first tabs.</summary>
    /// <returns>False if another window has taken over.</returns>
    private bool Open(ShopCategoryHierarchy node, IReadOnlyList<ShopCategory> wanted)
    {
        if (TryShowRehabShopWindow(node.ParentCategory ?? node.Category)) return false;

        activeFilter = null;
        var kept = hierarchy.FindIndex(above => above.Category == node.ParentCategory) + 1;
        hierarchy.RemoveRange(kept, hierarchy.Count - kept);
        hierarchy.Add(node);

        while (tree.Below(hierarchy[^1]) is [var first, ..] tabs)
        {
            hierarchy.Add(tabs.FirstOrDefault(tab => wanted.Contains(tab.Category))
                ?? tabs.FirstOrDefault(tab => tab.Category == ShopCategory.Water && Park.Type == ParkType.Ocean) ?? first);
        }

        ShowItems();
        return true;
    }

    private void ShowFiltered(ShopFilter filter)
    {
        hierarchy.Clear();
        activeFilter = filter;
        ShowItems();
    }

    private void ShowItems()
    {
        (Tiles.ActiveSelf, Shelves.ActiveSelf) = (false, true);
        ShowTabs();
        BreadCrumbs?.UpdateCrumbs(hierarchy);

        var items = (activeFilter?.Invoke(shop.GetItems()) ?? shop.GetItems().Where(item => tree.Lists(item, hierarchy)))
            .Order(order).ToList();
        MarkWanted(items);
        entries = ItemListConfig.Show(items, static (ShopItemViewModel entry, IShopItem item) => entry.Item = item, ResetItem);
        entries.JumpToItem(static item => item.IsSelected);
        NothingHere.ActiveSelf = !entries.GetSubset(0).Any();
        if (ItemListConfig.GetCurrentVisiblePage() is { } page) AppearInTurn(page.Children);
    }

    /// <summary>Marks on all of them would say nothing. A house that is needed once may have been built out of this very window.</summary>
    private void MarkWanted(List<IShopItem> items)
    {
        var wanted = WindowAction?.Wanted is { } wants
            ? items.FindAll(item => wants(item) && item is not ProductShopInfo { ServesParkAlready: true, StandsInPark: true }) : [];
        foreach (var item in items) item.IsSelected = wanted.Count < items.Count && wanted.Contains(item);
    }

    private static void ResetItem(ShopItemViewModel entry) => entry.Item = null;

    /// <summary>The open category among its like. A main category that isn't divided stands among the other main ones.</summary>
    private void ShowTabs()
    {
        var tabs = hierarchy is [.., var above, _] ? tree.Below(above) : tree.MainCategories;
        Element? chosen = null;
        CategoryTabsList.Show(tabs, (ShopCategoryViewModel tab, ShopCategoryHierarchy node) =>
        {
            tab.SetData(node, Park);
            tab.Toggle!.Set(node == hierarchy.LastOrDefault());
            if (tab.Toggle.On) chosen = tab.Toggle;
        });
        if (chosen is null) return;

        Tabs.LayoutNow();
        Tabs.Reveal(chosen);
    }

    /// <summary>The Animal Hospital gets its patients from offers of its own.</summary>
    private bool TryShowRehabShopWindow(ShopCategory category)
    {
        if (category != ShopCategory.Animal || Park.Type != ParkType.Rehab) return false;

        // Their window takes the place of this one at once.
        if (Services.GetService<IRehabShopService>() is { HasValidOffer: true } offers) offers.ShowOffer();
        else
        {
            ShowPopup(Loca.Get("popup_rehab_no_current_offer_text"), Loca.Get("popup_rehab_no_current_offer_title"));
            OnCloseClicked();
        }
        return true;
    }

    /// <summary>It stays only below the popups that belong to buying. Those that come by themselves wait for its end.</summary>
    private void OnPopupOpened(ShowPopupMessage popup)
    {
        if (popup is { ComesByItself: false } and not ShowTextMessage
            && popup.Data is not (BuyItemNotificationData or PaymentStandardNotificationData))
            OnCloseClicked();
    }
}
