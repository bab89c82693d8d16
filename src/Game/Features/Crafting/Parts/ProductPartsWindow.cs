/*
 * Shows the stacks of parts in the warehouse that fit the chosen category and rarities, and opens
 * the detail popup for a selected one. Refresh rebuilds everything from the warehouse: the hint,
 * the rarity counts, the list and the note about other parks. RefreshFilter redraws only the list.
 * Both share the listed field, which serves as the old order for the next sort, so clearing it is
 * what causes a fresh sort. Messages about products, conversions and dust keep the open window up
 * to date.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Features.Warehouse.Filters;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Kit.Choices;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Crafting.Parts;

/// <summary>Lists the parts that the player holds, by category and rarity, beside his dust.</summary>
public sealed class ProductPartsWindow : BaseWindow
{
    /// <summary>
    /// Applies to the product that the parts become, not to the parts themselves.
    /// </summary>
    private ShopCategory activeCategory = ShopCategory.All;

    /// <summary>As the player sees them. They keep their order while he looks at them and puts them together.</summary>
    private List<IUserProduct> listed = [];

    public SwipeListConfig PartsList = null!;
    public MultiSelectDropdown FilterDropdown = null!;
    public Text DustAmount = null!, CurrentFilterText = null!, Hint = null!, Elsewhere = null!;

    private IWarehouseManager Warehouse => Services.GetService<IProductManager>().GetWarehouse();

    [Operation]
    public void PartSelected(IUserProduct part)
    {
        UpdateNewTag(part);
        Bus.Show(new ShowPopupMessage(this, typeof(ConvertibleDetailNotification), null, new ConvertibleDetailNotificationData(part)));
    }

    [Operation]
    public void SetCategoryFilter(SceneObject button)
    {
        activeCategory = button.Find<CategoryFilter>()!.Category;
        Refresh(keepPage: false);
    }

    [Operation]
    public void RefreshFilter()
    {
        // Forgets the old order, so the parts are sorted anew, yet the page is kept. The rarity
        // counts don't depend on the chosen rarities and need no update.
        listed = [];
        RefreshParts(GetAllParts(), keepPage: true);
    }

    /// <summary>
    /// The player may hold none of the product, so UpdateNewTag accepts null.
    /// </summary>
    [Operation]
    public void OnProductTooltipShown(IProductTemplate product) => UpdateNewTag(Warehouse.GetProduct($"{product.Id}"));

    [Operation]
    public void ShowTip() => Bus.Publish(new ShowTipMessage(this, "tip_trade"));

    protected override void Init()
    {
        base.Init();
        ListenTo<ProductsChangedMessage>(_ => Refresh(keepPage: true));
        // The message carries the stack of parts, so the product to drop is found through its
        // recipe.
        ListenTo<ProductConvertedMessage>(message => EffectsHelper.PlayDropProduct(Bus, message.Product.Recipe.ResultTemplate, true));
        ListenTo<CurrencyChangedMessage>(OnCurrencyChanged);
        DustAmount.Content = StringUtils.FormatNumber(Services.GetService<IBalanceProvider>().GetBalance(Currency.Dust));
        Refresh(keepPage: false);
    }

    private void Refresh(bool keepPage)
    {
        // A new category starts with a fresh sort; a product change keeps the old order, so that
        // the entries don't jump about.
        if (!keepPage) listed = [];
        var parts = GetAllParts();
        CurrentFilterText.Content = ShopCategoryUtil.GetTranslation(activeCategory);
        // During a sale the hint names the differences from 100: a dust percentage of 150 and a
        // completion percentage of 80 give 50 and 20.
        Hint.Content = ModifierProvider.Current.BoosterSale is { } sale
            ? Loca.Get(
                "product_parts_booster_event_hint", "dust", $"{sale.DustPercent - 100}", "discount", $"{100 - sale.CompletionPercent}")
            : Loca.Get(parts.Count > 0 ? "product_parts_window_hint" : "product_parts_window_no_parts_hint");
        // Counts stacks, not pieces, and takes them before the rarity filter, so a rarity that is
        // switched off still shows its number.
        FilterDropdown.Options =
        [
            .. RarityProgressBarDefinition.All.Select(look =>
                new OptionData(look.Label(parts.Count(part => part.ProductTemplate.Rarity == look.Rarity))) { Rich = true }),
        ];
        RefreshParts(parts, keepPage);
        // The unfiltered stacks pass the same category test, so what remains after removing the
        // parts of this park are those held for other parks.
        ShowElsewhere([.. PartsOf(Warehouse.GetProductsUnfiltered()).Except(parts)]);
    }

    /// <summary>What belongs to other parks is only told of, and first what could be put together there.</summary>
    private void ShowElsewhere(List<IUserProduct> parts)
    {
        var complete = parts.Where(static part => part.Parts.Wholes > 0)
            .Select(static part => $"{part.Recipe.ResultTemplate.Translation} ({ParkOf(part)})").ToList();
        // Counts stacks for each park, including those already named as complete: three stacks of
        // one park give its name and (3).
        var waiting = parts.CountBy(ParkOf).Select(static park => $"{park.Key} ({park.Value})").ToList();
        Elsewhere.Object.ActiveSelf = parts.Count > 0;
        Elsewhere.Content = (complete is [] ? "" : $"{Loca.Get("product_parts_complete_elsewhere", "parts", string.Join(", ", complete))} ")
            + Loca.Get("product_parts_elsewhere", "parks", string.Join(", ", waiting));
    }

    private static string ParkOf(IUserProduct part) => ParkTypeOption.HomeAmong(part.ProductTemplate.ParkTypes).Text;

    private void RefreshParts(List<IUserProduct> parts, bool keepPage)
    {
        // The right side is evaluated while listed still holds the old order. Stacks missing from
        // it get the index -1 and come first: with A and B listed before, a new C gives C, A, B.
        // After listed has been cleared all get -1, so new stacks lead and the comparer settles
        // the rest.
        listed =
        [
            .. parts.Where(part => FilterDropdown.Values.Contains((int)part.ProductTemplate.Rarity))
                .OrderBy(listed.IndexOf).ThenByDescending(static part => part.IsNew).ThenBy(static part => part, new ProductPartComparer()),
        ];
        PartsList.Show(
            listed, static (UserPartViewModel view, IUserProduct part) => view.Part = part, static view => view.Part = null, keepPage);
    }

    private List<IUserProduct> GetAllParts() => PartsOf(Warehouse.GetProducts());

    /// <summary>
    /// Keeps only stacks with pieces and a recipe, which is why the other methods here can read
    /// Recipe without a check.
    /// </summary>
    private List<IUserProduct> PartsOf(IEnumerable<IUserProduct> stacks) =>
    [
        .. stacks.Where(stack => stack.Count > 0
            && stack.ProductTemplate.GetExtensionData<ConvertibleProductExtension>() is { } recipe && IsInCategory(recipe.ResultTemplate)),
    ];

    /// <summary>What the shop doesn't list is known by what it builds.</summary>
    private bool IsInCategory(IProductTemplate whole)
    {
        var categories = whole.GetExtensionData<IShopItem>()?.Categories;
        if (categories?.Contains(activeCategory) == true) return true;

        // Reached only if the shop categories don't contain the active one. A whole whose plan is
        // of the Ground category, for example, still appears under Building.
        return (activeCategory, whole.GetExtensionData<IConstructionPlan>()?.Category) switch
        {
            (ShopCategory.All, _) => true,
            (ShopCategory.Animal, ConstructionCategory.Animal) => true,
            (ShopCategory.Building, ConstructionCategory.Ground) => true,
            (ShopCategory.Enclosure, ConstructionCategory.EnclosureDeco) => true,
            (ShopCategory.Decoration, ConstructionCategory.Decoration) => categories?.Contains(ShopCategory.Statue) == false,
            _ => false,
        };
    }

    private void UpdateNewTag(IUserProduct? part)
    {
        if (part is { IsNew: true }) Warehouse.ToggleNew(part, false);
    }

    private void OnCurrencyChanged(CurrencyChangedMessage change)
    {
        // Other currencies don't appear in this window.
        if (change.Currency != Currency.Dust) return;

        DustAmount.Content = StringUtils.FormatNumber(change.To);
        var (dust, target) = (IconUtils.GetIcon(Currency.Dust.IconName), WorldGUIUtils.Element2UIPosition(DustAmount));
        // Passes the change and not the new balance: from 200 to 260 it is 60. The flight ends at
        // the dust amount.
        var flight = new CollectEffect(dust, default, target, (int)(change.To - change.From), false, "XPSparcleEffect");
        Bus.Publish(new EffectMessage(this, flight));
    }
}
