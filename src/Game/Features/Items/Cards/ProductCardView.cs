/*
 * Fills the card of a product from its template and from what is known of the pieces owned,
 * offered or standing in the park. SetData stores these, works out what a part becomes, and calls
 * Refresh, which goes through head, stock, facts, offer and animal. A line that doesn't apply is
 * given null. The head shows the product itself, while the facts and the price mostly come from
 * what it becomes. The size of the card is settled last, since it depends on which lines are
 * there.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Boosters;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Crafting;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Features.Npcs;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Items.Cards;

/// <summary>
/// Tells all about one product, in the lines that apply to it. A window takes it in by
/// <c>&lt;Use file="products/card" name="CardView"/&gt;</c>.
/// </summary>
public class ProductCardView : ViewModelBehavior
{
    private IProductTemplate? data;
    private IUserProduct? userProduct;
    private IUserProductInfo? userProductInfo;
    private AnimalDataProvider? animalData;
    /// <summary>
    /// For the level, 0 means that none is given. For the stage, 0 is shown like any other.
    /// </summary>
    private int overrideLevel, overrideUpgrade;

    /// <summary>Of a part, these three are those of what it becomes.</summary>
    private IProductTemplate whole = null!;
    private IConstructionPlan? plan;
    private VOParkObjectTemplate? thing;

    public ProductImage ProductImage = null!;
    public Image ParkImage = null!;
    public Text Name = null!, Description = null!;
    public SceneObject PartIcon = null!, Details = null!;
    public AnimalUserProductView ProductInfoView = null!;
    public PriceDisplayConfig PriceDisplayConfig = null!;

    public ProductFact CountDisplay = null!, PopularityDisplay = null!, TerrainDisplay = null!, EventInfoDisplay = null!,
        SpaceDisplay = null!, ShopDisplay = null!, WasteDisplay = null!, UpgradeDisplay = null!, BreedingDisplay = null!,
        BuyAmountDisplay = null!, ShopCategoryDisplay = null!;

    public ProductFact? Gift;

    /// <summary>Those who wait for the Animal Hospital are part of the stock. It is so at the hospital itself too.</summary>
    public bool CountsPatients { get; set; }

    /// <summary>It lies there as a white card; otherwise in the colour of sand.</summary>
    public bool WhiteBg { get; set; } = true;

    /// <summary>
    /// Needs the level of the player to be loaded, and throws before that.
    /// </summary>
    private static int UserLevel => ServiceLocator.GetService<IUserLevelProvider>().Level!.Level;

    /// <param name="template">What it shows.</param>
    /// <param name="userProduct">The very pieces that the player owns.</param>
    /// <param name="overrideLevel">For an animal that is asked for, or given, at a level.</param>
    /// <param name="overrideUpgrade">The same for the stage of a building or shelter.</param>
    /// <param name="animalData">The animal in the park that it is about.</param>
    /// <param name="userProductInfo">What it will remember when the player gets it.</param>
    public void SetData(
        IProductTemplate template, IUserProduct? userProduct = null, int overrideLevel = 0, int overrideUpgrade = 0,
        AnimalDataProvider? animalData = null, IUserProductInfo? userProductInfo = null)
    {
        (data, this.userProduct, this.userProductInfo, this.animalData) = (template, userProduct, userProductInfo, animalData);
        (this.overrideLevel, this.overrideUpgrade) = (overrideLevel, overrideUpgrade);
        // For anything but a part, this is the template itself. The methods below therefore
        // compare data with whole to tell a part.
        whole = template.GetExtensionData<ConvertibleProductExtension>()?.ResultTemplate ?? template;
        plan = whole.GetExtensionData<IConstructionPlan>();
        // Without a plan there is no thing, and the facts taken from it are left out.
        thing = plan is null ? null : ServiceLocator.GetService<IFactoryManager>().GetTemplateByPlan(plan);
        Refresh();
    }

    public virtual void Refresh()
    {
        // Before the first SetData, whole is still null too, and the methods below would fail on
        // it.
        if (data is null) return;
        Object.Find<Panel>()?.Style = WhiteBg ? Theme.Panels.Card : Theme.Panels.Sand;
        ShowHead(data);
        ShowStock();
        ShowFacts();
        ShowOffer();
        ShowAnimal();
        SetBackGroundSize();
    }

    /// <summary>A card without details ends below the description.</summary>
    public void SetBackGroundSize() => Details.ActiveSelf = Details.Children.Any(static fact => fact.ActiveSelf);

    private void ShowHead(IProductTemplate product)
    {
        ProductImage.Product = product;
        PartIcon.ActiveSelf = product != whole;
        (Name.Content, Description.Content) = (product.Translation, product.DescriptionTranslation);
        var parks = product.ParkTypes;
        // One park ties the product to it, and several do if all are special; then the icon is
        // that of the first. A special and an ordinary park together give no icon. The count is
        // checked because All is true for an empty list, where parks[0] would throw.
        var tied = parks.Count == 1 || (parks.Count > 0 && parks.All(static park => park.IsSpecial()));
        ParkImage.ShowIcon(tied ? $"{parks[0].GetParkIcon()}_small" : null);
    }

    private void ShowStock()
    {
        var warehouse = ServiceLocator.GetService<IProductManager>().GetWarehouse();
        // The pieces of the given stack count only if it isn't a part. For a part, the stock of
        // what it becomes is counted. In rehab, patients are included even if CountsPatients is
        // off.
        var count = data == whole && userProduct is not null ? userProduct.Count
            : CountsPatients || BaseParkManager.InRehab ? warehouse.GetProductCount($"{whole.Id}")
            : warehouse.CountForZoo(whole.Id);
        CountDisplay.Show(count > 0 ? $"{StringUtils.FormatNumber(count)}x" : null);
    }

    private void ShowFacts()
    {
        // What the owned pieces remember goes before what the player would get.
        var (info, building) = (userProduct?.Info ?? userProductInfo, thing as VOBuildingTemplate);
        // What belongs in an enclosure has its floor.
        var terrain = thing is null or VOAnimalTemplate or VOEnclosureObjectTemplate or VOEnclosureDecoTemplate ? null : ProductTerrain.Of(plan!);
        // The empty text keeps the line with its icon alone, whereas null takes it away.
        TerrainDisplay.Show(terrain is null ? null : "", terrain?.Icon, terrain is null ? null : Loca.Get(terrain.TitleKey));
        // An animal with stored info has its popularity worked out from that; the others show the
        // value of their template.
        PopularityDisplay.Show(thing switch
        {
            VOAnimalTemplate animal => $"{(info is AnimalUserProductInfo stored ? animal.PopularityOf(stored) : animal.Popularity)}",
            VODecorationTemplate decoration => $"{decoration.Popularity}",
            VOEnclosureDecoTemplate decoration => $"{decoration.Popularity}",
            VONPCTemplate guest => $"{guest.Popularity}",
            _ => null,
        });
        // For an enclosure this is the room it offers, for animals and decorations the room they
        // need. A stored space of 0 counts as not known, so the template's is shown.
        SpaceDisplay.Show(thing switch
        {
            VOEnclosureTemplate enclosure => $"{(info is EnclosureUserProductInfo { Space: > 0 } grown ? grown.Space : enclosure.Space)}",
            VOAnimalTemplate animal => $"{animal.NeededSpace}",
            VOEnclosureDecoTemplate decoration => $"{decoration.NeededSpace}",
            _ => null,
        });
        // A remembered cap goes before that of the template. Without either there is no line, but
        // a cap of 0 would be shown.
        var till = (info as BuildingUserProductInfo)?.StoreInfo?.MoneyCap ?? building?.StoreInfo?.MoneyCap;
        ShopDisplay.Show(till is null ? null : StringUtils.FormatNumber(till.Value));
        WasteDisplay.Show(building is { WasteCap: > 0 } ? $"{building.WasteCap}" : null);
        BreedingDisplay.Show(thing is VOAnimalTemplate species ? StringUtils.FormatPercent(species.BreedingChance) : null);

        var stages = (building?.Upgrades ?? (thing as VOEnclosureObjectTemplate)?.Upgrades)?.Count ?? 0;
        // A remembered stage goes before overrideUpgrade, even if it is 0. With three upgrades, a
        // stored stage of 2 gives "2/3", and no info and no override give "0/3".
        var stage = (info as BuildingUserProductInfo)?.UpgradeStage ?? (info as EnclosureObjectUserProductInfo)?.UpgradeStage;
        UpgradeDisplay.Show(stages > 0 ? $"{stage ?? overrideUpgrade}/{stages}" : null);

        // The wait grows with each reward up to a cap. With a cooldown of 60, a step of 10 and a
        // cap of 80, one reward gives 70, and three give 80 instead of 90. A guest without stored
        // info has the plain cooldown. The line itself may be missing from a card.
        Gift?.Show(thing is not VONPCTemplate npc ? null : DateUtils.timeSpanString(info is NPCUserProductInfo known
            ? Math.Min(npc.Cooldown + known.RewardAmount * npc.CooldownStep, npc.CooldownCap) : npc.Cooldown));
        ShowEventDrop();
    }

    private void ShowEventDrop()
    {
        var events = ServiceLocator.GetService<IEventManager>();
        // A decoration tells of its drops only while their event is running.
        if (thing is VODecorationTemplate { EventInfo: { } drop } && events.IsEventActive(drop.EventId))
        {
            var icon = events.GetEventTemplate(drop.EventId)?.GetIcon()?.Name;
            EventInfoDisplay.Show($"{drop.DropAmount}x / {DateUtils.timeSpanString(drop.DropDuration)}", icon);
        }
        else EventInfoDisplay.Show(null);
    }

    private void ShowOffer()
    {
        var item = whole.GetExtensionData<IShopItem>();
        // A part of a booster is priced by the icon name of the whole and the player's level. If
        // that gives no price, or it isn't such a part, the price of the shop item is taken, if
        // there is one.
        var packPrice = data == whole || !$"{whole.Id}".Contains("booster") ? null
            : ServiceLocator.GetService<IBoosterManager>()?.GetPriceByProductIcon($"icon_{whole.Id}", UserLevel);
        PriceDisplayConfig.Price = packPrice ?? item?.Price;

        // Without a shop item this is 0, which ends in no line, so item is there when the amount
        // is asked for. With 2 bought of 5, the line says "2/5".
        var limit = item?.GetCurrentBuyLimit(UserLevel) ?? 0;
        BuyAmountDisplay.Show(
            limit is 0 or ShopTerms.Unlimited ? null : $"{ServiceLocator.GetService<IShopManager>().GetBuyAmount(item!)}/{limit}");

        if (item is null || CategoryOf(item) is not { } category) ShopCategoryDisplay.Show(null);
        else
        {
            var icon = category == ShopCategory.NPC ? "icon_inventory_filter_guests" : ShopCategoryUtil.GetIconName(category);
            ShopCategoryDisplay.Show("", icon, ShopCategoryUtil.GetTranslation(category));
        }
    }

    /// <returns>None for what the shop lists nowhere.</returns>
    private ShopCategory? CategoryOf(IShopItem item)
    {
        // What the thing is decides first. Buildings other than waste bins, and whatever isn't
        // named here, go on to the category lists below.
        switch (thing)
        {
            case VOAnimalTemplate animal: return ShopCategoryUtil.GetCategory(animal.AllowedEnclosureType);
            case VOEnclosureDecoTemplate decoration: return ShopCategoryUtil.GetCategory(decoration.AllowedEnclosureType);
            case VODecorationTemplate: return ShopCategory.Decoration;
            case VOGroundTemplate: return ShopCategory.Path;
            case VONPCTemplate: return ShopCategory.NPC;
            case VOBuildingTemplate building when building.BuildingType == BuildingType.WASTE_BIN: return ShopCategory.Wastebin;
        }
        var mains = ServiceLocator.GetService<IInstanceManager>().Current.ParkManager.ParkTemplate.MainCategories;
        // For a part, the categories are those of the whole, but the filters are its own.
        ShopCategory[] all = [.. item.Categories, .. data!.FilterCategories ?? []];
        // The last one that is a main category of this park, or All if none is.
        var main = all.LastOrDefault(category => mains.Any(node => node.Category == category), ShopCategory.All);
        // The finer category is wanted, not the main one. [Feature, Path] with Path as a main
        // category gives Feature; [Path] alone leaves nothing else and gives Animal. Decoration is
        // kept as it is, and an empty list gives none.
        return all.Length == 0 ? null
            : main == ShopCategory.Decoration ? main
            : all.FirstOrDefault(category => category != main, ShopCategory.Animal);
    }

    private void ShowAnimal()
    {
        ProductInfoView.Product = userProduct;
        // The animal in the park knows its own level and whether it is shiny, so it goes before a
        // level that was asked for.
        if (animalData is not null) ProductInfoView.ShowLevel(animalData.Data.Level, animalData.Data.IsShiny);
        else if (overrideLevel != 0) ProductInfoView.ShowLevel(overrideLevel, shiny: false);
        // Comes last, so that what the player is going to get is shown over the stack and the
        // level set above.
        if (userProductInfo is AnimalUserProductInfo coming) ProductInfoView.RefreshData(coming);
    }
}
