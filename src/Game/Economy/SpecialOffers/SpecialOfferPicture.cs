using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.App.Texts;

namespace Halvorn.Fennic.Economy.SpecialOffers;

/// <summary>Gets the picture of an offer from the content server, which has one for some.</summary>
public static class SpecialOfferPicture
{
    /// <param name="offer">What it shows.</param>
    /// <param name="show">Called if there is one.</param>
    public static void Load(SpecialOfferBundle offer, Action<Sprite> show) => Load($"{offer.Id}", show, null);

    /// <summary>The same, but one with words in the player's language goes before.</summary>
    public static void LoadTranslated(SpecialOfferBundle offer, Action<Sprite> show) =>
        Load($"{offer.Id}_{ServiceLocator.GetService<ILocalization>().GetTextLanguage()}", show, _ => Load(offer, show));

    private static void Load(string name, Action<Sprite> show, Action<string>? onError) => ServiceLocator.GetService<ImageLoader>()
        .Load(new($"special_offers/icon_{name}.png") { OnSuccess = show, OnError = onError });
}
