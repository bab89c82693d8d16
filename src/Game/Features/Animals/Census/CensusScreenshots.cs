using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Features.Animals.Census;

/// <summary>Shows the list of animals and the ranking of one for their pictures.</summary>
internal sealed class CensusScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(AnimalStatisticsWindow)),
        Popup<AnimalStatisticPopUp>(static () =>
            new AnimalStatisticPopUpData(ServiceLocator.GetService<IProductManager>().GetTemplate("product_animal_fennec"))),
    ];
}
