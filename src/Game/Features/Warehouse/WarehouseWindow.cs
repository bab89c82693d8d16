/*
 * Runs the warehouse list with its search, filters, size and tools. Changes to the search, the
 * filters or the stock lead to RefreshProducts, which asks WarehouseListing for the matching
 * stacks, hands them to the paged entries and updates the buttons and the empty text. Expanding
 * and shrinking combine Arrange, which sets the columns and refreshes, with Resize, which animates
 * the frame. OnAwake has to come before Init, as it creates the entries, and Init has to make the
 * listing before the first refresh.
 */
using Halvorn.Core.Input;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals.Popups;
using Halvorn.Fennic.Features.Bulldozer;
using Halvorn.Fennic.Features.Grounds.Removal;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Terrain;
using Halvorn.Fennic.Features.Warehouse.Filters;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Bulldozer;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Warehouse;

/// <summary>
/// Lists what the player can place or use in this park, at the side of the screen or, with its filters, across it. It keeps its search, its
/// filters and its size from one opening to the next.
/// </summary>
public sealed class WarehouseWindow : BaseWindow<WarehouseWindowAction>, IPlacementOrigin
{
    public const string HINT_TYPE = "hint_warehouse";

    internal const string Advisor = "char_advisorcontemplative_medium";

    private const float ShrinkWindowWidth = 368, ExpandWindowWidth = 992, ResizeTime = 0.5f;
    private const int ShrinkListColumns = 2, ExpandListColumns = 5, Lines = 3;

    private readonly HashSet<WarehouseFilterCategory> filteredCategories = [];
    private SwipeListContentProvider<WarehouseProductViewModel, IUserProduct> entries = null!;
    /// <summary>
    /// Made anew in each Init, because it holds the shop categories of the park that is current
    /// then.
    /// </summary>
    private WarehouseListing listing = null!;
    /// <summary>
    /// Remembered so that the next resize, or the closing of the window, can cancel it.
    /// </summary>
    private Tween? resizing;

    public WarehouseFilter FilterUI = null!;
    public TextField SearchInput = null!;
    public SwipeListConfig ListConfig = null!;
    public IconButton FilterButton = null!;
    public Text EmptyText = null!;
    public SceneObject ClearSearchTextButton = null!, TerrainButton = null!, TerrainTerraLock = null!, BulldozerButton = null!;

    /// <summary>It is wide, or on the way there.</summary>
    public bool IsExpanded { get; private set; }

    public override bool IsKept => true;

    public IReadOnlySet<WarehouseFilterCategory> FilteredCategories => filteredCategories;

    /// <summary>What all its pages hold.</summary>
    public IReadOnlyList<IUserProduct> Listed { get; private set; } = [];

    private bool IsNarrowedDown => FiltersActive() || SearchInput.Value != "";

    private IWarehouseManager Stock => Services.GetService<IProductManager>().GetWarehouse();

    public bool FiltersActive() => filteredCategories.Count > 0;

    [Operation]
    public void SellProduct(WarehouseProductViewModel entry)
    {
        if (entry.Data is not { } stack) return;
        // Before selling is unlocked, a click only shows how to drag the entry into the park, and
        // the stack keeps its mark.
        if (!IsUnlocked(UnlockableFeature.SellItems))
        {
            entry.ShowDragHand();
            return;
        }
        UpdateNewTag(stack);
        // Animals have a popup of their own. The message also reaches this window's own
        // ShowPopupMessage listener, which closes the window unless the popup comes by itself.
        Bus.Publish(stack.ProductTemplate.GetExtensionData<IConstructionPlan>() is { Category: ConstructionCategory.Animal }
            ? new ShowPopupMessage(this, typeof(SellAnimalNotification), null, new SellAnimalNotificationData(stack))
            : new ShowPopupMessage(this, typeof(SellProductNotification), null, new SellProductNotificationData(stack)));
    }

    [Operation]
    public void OnProductTooltipShown(IUserProduct stack) => UpdateNewTag(stack);

    [Operation]
    public void AddCategory(WarehouseFilterCategory category) => AddMultipleCategories([category]);

    [Operation]
    public void RemoveCategory(WarehouseFilterCategory category) => RemoveMultipleCategories([category]);

    /// <summary>
    /// Takes the whole batch before it refreshes, so several categories cost one refresh. Those
    /// already chosen are ignored by the set.
    /// </summary>
    public void AddMultipleCategories(IEnumerable<WarehouseFilterCategory> categories)
    {
        filteredCategories.UnionWith(categories);
        RefreshProducts();
    }

    public void RemoveMultipleCategories(IEnumerable<WarehouseFilterCategory> categories)
    {
        filteredCategories.ExceptWith(categories);
        RefreshProducts();
    }

    public void RemoveAllCategories() => RemoveMultipleCategories([.. filteredCategories]);

    [Operation]
    public void OnSearchTextChanged() => RefreshProducts();

    [Operation]
    public void ClearSearchFilter()
    {
        SearchInput.Set("");
        RefreshProducts();
    }

    /// <summary>Shows the page of a product. The search stays, unless it hides it.</summary>
    public void NavigateToItem(MongoId id)
    {
        FilterUI.ClearFilter();
        // The search is cleared only if that helps. With "rose" typed and a snake wanted, it goes
        // when the player has a snake in this park, and stays when he has none, since the full
        // listing wouldn't show one either.
        if (!Listed.Any(IsIt) && listing.Of(Stock.GetProducts(), [], search: "").Exists(IsIt)) ClearSearchFilter();
        entries.JumpToItem(IsIt);

        bool IsIt(IUserProduct stack) => id.Equals(stack.ProductId);
    }

    [Operation]
    public void ToggleFilterWindow()
    {
        if (IsExpanded) ShrinkWindow();
        else ExpandWindow();
    }

    /// <summary>The filters and the further columns come when there is room for them.</summary>
    public void ExpandWindow()
    {
        Bus.Publish(new ShrinkHintBubbleMessage(this));
        IsExpanded = true;
        // The button changes at once, while Arrange, which would also update it, runs only when
        // the frame has reached its full width.
        ShowFilterButton();
        Resize(ExpandWindowWidth).OnDone(Arrange);
    }

    public void ShrinkWindow()
    {
        // The reverse order of expanding: the filters go and the columns drop to 2 before the
        // frame narrows, so the wide layout is never squeezed into a shrinking frame.
        FilterUI.CloseAllFilterUI();
        IsExpanded = false;
        Arrange();
        Resize(ShrinkWindowWidth);
    }

    [Operation]
    public void OnTerrainClicked() => Take(new EditTerrainInputMode());

    [Operation]
    public void OnRemoveGroundsClicked()
    {
        Bus.Publish(new ToggleRemoveGroundsUIMessage(this, true));
        OnCloseClicked();
    }

    [Operation]
    public void TerraTerrainLockClick() =>
        ShowPopup(Loca.Get("terra_terrain_locked_text"), Loca.Get("terra_terrain_locked_title"), Advisor);

    [Operation]
    public void OnBulldozerClicked()
    {
        if (Bulldozing.WorksIn(BaseParkManager.CurrentParkType)) Take(new RemoveMultipleInputMode());
        else
        {
            ShowPopup(Loca.Get("bulldozer_not_available_content"), Loca.Get("bulldozer_not_available_title"));
            OnCloseClicked();
        }
    }

    /// <summary>
    /// True while this park has at least one stack with pieces left that can be built. Special
    /// things and consumables alone don't count, as they are used and not placed.
    /// </summary>
    bool IPlacementOrigin.PrepareReturn() =>
        Stock.GetProducts().Any(static stack => stack.Count > 0 && stack.ProductTemplate.Categories.Contains(ProductCategory.Construction));

    protected override void OnAwake()
    {
        base.OnAwake();
        // Setting Data to null hides an entry, which is how places without a stack on the current
        // page are emptied.
        entries = new(ListConfig, fill: false) { UpdateDelegate = UpdateProduct, ResetDelegate = static (entry, _) => entry.Data = null };
        FilterUI.Window = this;
    }

    protected override void Init()
    {
        base.Init();
        var hierarchy = Services.GetService<IInstanceManager>().Current.ParkManager.ParkTemplate.MainCategories;
        listing = new(Services.GetService<IFactoryManager>(), hierarchy);
        // When Build returns true, the chosen categories are dropped before Arrange lists
        // anything, so the first listing isn't narrowed by them.
        if (FilterUI.Build(hierarchy)) filteredCategories.Clear();
        // Sets the width without an animation, to fit the IsExpanded kept from the last opening.
        Frame!.Size = Frame.Size with { X = IsExpanded ? ExpandWindowWidth : ShrinkWindowWidth };
        Arrange();
        ShowTools();
        if (IsExpanded) Bus.Publish(new ShrinkHintBubbleMessage(this));
        // Comes after Arrange, because NavigateToItem reads Listed and jumps within the entries
        // that Arrange has filled.
        OnWindowActionChanged();

        ListenTo<ProductsChangedMessage>(_ => RefreshProducts(keepPage: true));
        ListenTo<ShowContextMenuMessage>(_ => OnCloseClicked());
        ListenTo<PinClickedMessage>(_ => OnCloseClicked());
        // Popups that come by themselves and plain text messages leave the window open; others
        // take its place.
        ListenTo<ShowPopupMessage>(message =>
        {
            if (message is { ComesByItself: false } and not ShowTextMessage) OnCloseClicked();
        });
    }

    protected override void LateInit()
    {
        base.LateInit();
        // Both texts go out under the same HINT_TYPE, so DeInit can hide the hint without knowing
        // which was shown.
        var hint = Loca.Get(IsUnlocked(UnlockableFeature.SellItems) ? HINT_TYPE : "hint_warehouse_before_selling");
        Bus.Publish(new ShowHintMessage(this, new(HINT_TYPE, hint, openSmall: IsExpanded)));
    }

    protected override void OnWindowActionChanged()
    {
        if (WindowAction?.SearchId is { } id) NavigateToItem(id);
    }

    protected override void DeInit()
    {
        base.DeInit();
        // A resize that is cut off here does no harm, since Init sets the full width for the
        // current state at the next opening.
        resizing?.Cancel();
        FilterUI.CloseAllFilterUI();
        Bus.Publish(new HideHintMessage(this, HINT_TYPE));
    }

    /// <summary>
    /// Changes of stock or layout keep the page, so the player doesn't lose his place. A new search
    /// or filter doesn't, because the old page number means nothing in a different result.
    /// </summary>
    private void RefreshProducts(bool keepPage = false)
    {
        var filters = filteredCategories.Select(static filter => (filter.PrimaryCategory, filter.SecondaryCategory));
        Listed = listing.Of(Stock.GetProducts(), [.. filters], SearchInput.Value);
        entries.UpdateData(Listed, keepPage);
        ListConfig.UpdateDataProvider(entries);

        ClearSearchTextButton.ActiveSelf = SearchInput.Value != "";
        EmptyText.Object.ActiveSelf = Listed.Count == 0;
        // An empty list has two causes: either the search or filters hide everything, or there is
        // nothing for this park.
        EmptyText.Content = Loca.Get(IsNarrowedDown ? "warehouse_nothing_found" : "warehouse_empty");
        ShowFilterButton();
        FilterUI.Refresh();
    }

    /// <summary>Until he may sell, the first entry shows the player what to do with it.</summary>
    private void UpdateProduct(WarehouseProductViewModel entry, IUserProduct stack, int index)
    {
        entry.ShowTutorialHand = index == 0 && !IsUnlocked(UnlockableFeature.SellItems);
        entry.Data = stack;
    }

    private void UpdateNewTag(IUserProduct stack)
    {
        // Leaves early for a stack without the mark, which spares saving the preferences and
        // publishing a message on every tooltip.
        if (!stack.IsNew) return;
        Stock.ToggleNew(stack, false);
        // ToggleNew doesn't publish ProductsChangedMessage, so the list isn't rebuilt. Assigning
        // the same stack again makes the setter redraw the entry without its mark, and the entry
        // stays where it is, although new stacks sort first under a filter.
        foreach (var entry in entries.GetComponents())
            if (entry.Data == stack) entry.Data = stack;
    }

    private void Arrange()
    {
        FilterUI.Object.ActiveSelf = IsExpanded;
        ListConfig.Columns = IsExpanded ? ExpandListColumns : ShrinkListColumns;
        // Gives 2 * 3 = 6 entries a page when narrow and 5 * 3 = 15 when wide. It has to be set
        // before the refresh, which divides the stacks into pages.
        ListConfig.ItemsPerPage = ListConfig.Columns * Lines;
        RefreshProducts(keepPage: true);
    }

    private Tween Resize(float width)
    {
        // Only one resize may move the frame at a time. The next starts from the current width, so
        // shrinking halfway through an expansion at 700 runs from 700 to 368 without a jump.
        resizing?.Cancel();
        return resizing = World.System<Tweens>()
            .Start(Frame!, Frame!.Size.X, width, ResizeTime, x => Frame.Size = Frame.Size with { X = x }).Ease(Easing.InCirc);
    }

    private void ShowFilterButton()
    {
        FilterButton.Icon = IsExpanded ? "arrow-right" : "filter";
        // The colour tells of a search or a filter, but the number counts only filters. With a
        // search alone the button is orange and has no number.
        FilterButton.Style = IsNarrowedDown ? Theme.Tones.Orange : Theme.Tones.Cream;
        FilterButton.News = FiltersActive() ? $"{filteredCategories.Count}" : null;
    }

    private void ShowTools()
    {
        var paints = IsUnlocked(UnlockableFeature.TerrainEditor);
        // At most one of the two terrain buttons shows. Without the terrain editor both are
        // hidden; with it the tool shows, except in the Terra park before its terrain is unlocked,
        // where the lock takes its place.
        var barred = paints && BaseParkManager.CurrentParkType == ParkType.Terra && !IsUnlocked(UnlockableFeature.TerraTerrain);
        (TerrainButton.ActiveSelf, TerrainTerraLock.ActiveSelf) = (paints && !barred, barred);
        BulldozerButton.ActiveSelf = IsUnlocked(UnlockableFeature.Bulldozer);
    }

    private void Take(IInputMode tool)
    {
        // Some tools hide all windows, and what is hidden never ends closing.
        OnCloseClicked();
        Services.GetService<IInputManager>().StartInputMode(tool);
    }

    private bool IsUnlocked(UnlockableFeature feature) => Services.GetService<IUnlockManager>().IsFeatureUnlocked(feature);
}
