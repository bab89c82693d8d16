/*
 * Shows one place of the offer in one of three states: for sale, bought or empty. RehabShopWindow
 * calls DisplayData at every refresh, and a click on the price goes to the shop service with the
 * id kept from the last call.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Rehab.Offers;

/// <summary>One place of the Animal Hospital's offer: a patient, and what it will be worth when it is well.</summary>
public class RehabShopItem : ViewModelBehavior
{
    private MongoId? currentProductId;

    public SceneObject ActiveState = null!, BoughtState = null!, BabyIcon = null!;
    public Text Name = null!, AmountText = null!, PopularityText = null!, SpaceText = null!, BreedingText = null!;
    public Image ParkImage = null!, ShopCategoryIcon = null!;
    public ProductImage ProductImage = null!;
    public LevelBadge LevelBadge = null!;
    public PriceDisplayConfig Price = null!;

    public void DisplayData(VORehabShopOfferItem? item)
    {
        (ActiveState.ActiveSelf, BoughtState.ActiveSelf) = (item is { WasBought: false }, item is { WasBought: true });
        // For an empty place both patterns fail, so both states are hidden. The id is kept for a
        // bought patient too, but BuyOfferItem turns that one down.
        currentProductId = item?.Id;
        // A bought or empty place ends here: its texts and pictures keep their old values, out of
        // sight under the hidden ActiveState.
        if (item is not { WasBought: false, ProductTemplate: var product, AnimalTemplate: var species }) return;

        (Name.Content, ProductImage.Product, Price.Price) = (product.Translation, product, item.Price);
        (LevelBadge.Level, BabyIcon.ActiveSelf, AmountText.Content) = (item.Level, item.IsBaby, $"{item.Amount}x");
        // The park is shown only if there is exactly one. A product for two parks, or with none
        // listed, hides the picture, and the pattern below doesn't match it either.
        ParkImage.Object.ActiveSelf = product.ParkTypes.Count == 1;
        if (product.ParkTypes is [var park]) ParkImage.ShowIcon($"{park.GetParkIcon()}_small");
        ShopCategoryIcon.ShowIcon(ShopCategoryUtil.GetIconName(ShopCategoryUtil.GetCategory(species.AllowedEnclosureType)));
        // This is the boosted popularity at the patient's own level and age, not the plain value
        // of its species.
        PopularityText.Content = StringUtils.FormatNumber(species.CalculatePopularity(item.IsBaby, isBoosted: true, item.Level));
        (SpaceText.Content, BreedingText.Content) = ($"{species.NeededSpace}", StringUtils.FormatPercent(species.BreedingChance));
    }

    [Operation]
    public void OnBuyClicked()
    {
        // Nothing is bought until DisplayData has given the place a patient.
        if (currentProductId is { } id) Services.GetService<IRehabShopService>().BuyOfferItem(id);
    }
}
