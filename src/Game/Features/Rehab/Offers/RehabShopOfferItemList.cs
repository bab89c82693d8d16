namespace Halvorn.Fennic.Features.Rehab.Offers;

/// <summary>The patients of an offer, one for each of its places. A place for which there is none stays empty.</summary>
public sealed class RehabShopOfferItemList : List<VORehabShopOfferItem>
{
    public VORehabShopOfferItem? ExclusiveItem => At(RehabShopOfferCategory.Exclusive);
    public VORehabShopOfferItem? ShopItem => At(RehabShopOfferCategory.Shop);
    public VORehabShopOfferItem? PersonalItem => At(RehabShopOfferCategory.Personal);

    private VORehabShopOfferItem? At(RehabShopOfferCategory place) => Find(item => item.Category == place);
}
