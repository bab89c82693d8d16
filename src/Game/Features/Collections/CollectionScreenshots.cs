using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Features.Collections;

/// <summary>Shows the collections for their picture.</summary>
internal sealed class CollectionScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps => [new(typeof(ProductCollectionWindow))];
}
