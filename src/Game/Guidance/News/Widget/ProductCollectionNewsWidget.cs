using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Collections;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Guidance.News.Widget;

/// <summary>A collection of this park is complete, and its reward waits.</summary>
public sealed class ProductCollectionNewsWidget : NewsWidget
{
    public override bool IsAboutPark => true;

    [Operation]
    public void OnButtonClicked() => Bus.Publish(new Navigate(this, typeof(ProductCollectionWindow)) { ShowAdvisor = false });

    protected override bool HasNews()
    {
        if (!Services.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.ProductCollections)) return false;
        var collections = Services.GetService<IProductCollectionManager>();
        return collections.GetCollections([BaseParkManager.CurrentParkType]).Any(collections.MayRedeem);
    }
}
