using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Features.Boosters.CardGame;
using Halvorn.Fennic.Features.Boosters.Shop;

namespace Halvorn.Fennic.Features.Boosters;

/// <summary>Shows the card packs for their pictures.</summary>
internal sealed class BoosterScreenshots : ScreenshotCatalogue
{
    private static readonly string[] Samples = ["product_animal_fennec_part", "product_animal_crane_part", "product_animal_tiger_part"];

    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(BoosterWindow)),
        new(typeof(BoosterGameWindow), () => BoosterGameWindow.Show(this, SamplePack), Delay: 2),
        Popup<BoostedItemsNotification>(
            static () => new BoostedItemsNotificationData([.. Samples.Select(static id => new VOBoostedItem(id))]), "alert_button_ok"),
    ];

    private static VOBooster SamplePack => new()
    {
        Id = MongoId.CreateNew(), TemplateId = "booster_ingame", Opened = true,
        Items = [.. Samples.Select(static id => new VOBoosterItem { Id = MongoId.CreateNew(), ProductId = id })],
    };
}
