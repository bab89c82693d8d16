using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Economy.SpecialOffers;

/// <summary>Shows the picture that the content server has of an offer, or the usual sign if it has none.</summary>
public static class SpecialOfferPicture
{
    private const string UsualSign = "icon_sale";

    public static void Show(Image image, SpecialOfferBundle bundle)
    {
        image.ShowIcon(UsualSign);
        ServiceLocator.GetService<ImageLoader>()
            .Load(new($"special_offers/icon_{bundle.Id}.png") { OnSuccess = picture => image.Sprite = picture });
    }
}
