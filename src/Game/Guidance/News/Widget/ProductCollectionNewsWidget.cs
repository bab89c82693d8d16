/*
 * Counts the collections of the current park type that may be redeemed, and leads to their window.
 * Being about the park, it is also asked after a journey.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Collections;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Guidance.News.Widget;

/// <summary>Collections of this park are complete, and their rewards wait.</summary>
public sealed class ProductCollectionNewsWidget : NewsWidget
{
    public Text Description = null!;

    public override bool IsAboutPark => true;

    [Operation]
    public void OnButtonClicked() => Bus.Publish(new Navigate(this, typeof(ProductCollectionWindow)) { ShowAdvisor = false });

    protected override bool HasNews()
    {
        // While the feature is locked, the collections aren't even asked for.
        if (!Services.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.ProductCollections)) return false;
        var collections = Services.GetService<IProductCollectionManager>();
        var complete = collections.GetCollections([BaseParkManager.CurrentParkType]).Count(collections.MayRedeem);
        // The text is set only for a count above zero, since the widget is hidden otherwise.
        if (complete > 0) Description.Content = Loca.Count("news_collection", complete);
        return complete > 0;
    }
}
