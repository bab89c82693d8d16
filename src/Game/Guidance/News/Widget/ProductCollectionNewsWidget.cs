using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Collections;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Guidance.News.Widget;

/// <summary>A collection of this park is complete, and its reward waits in the information building.</summary>
public sealed class ProductCollectionNewsWidget : NewsWidget
{
    private bool hasInformationBuilding;

    /// <summary>Without such a building, it leads to where there is one.</summary>
    [Operation]
    public void OnButtonClicked()
    {
        if (hasInformationBuilding) Bus.Publish(new Navigate(this, typeof(ProductCollectionWindow)) { ShowAdvisor = false });
        else Services.GetService<IShopManager>().OpenShop(new([ShopCategory.Building, ShopCategory.Feature]));
    }

    protected override bool HasNews()
    {
        if (!Services.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.ProductCollections)) return false;
        hasInformationBuilding = Services.GetService<IInstanceManager>().Current.EntityManager
            .GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS).Any(static building => building.HasModule<InformationBuildingModule>());
        var collections = Services.GetService<IProductCollectionManager>();
        return collections.GetCollections([BaseParkManager.CurrentParkType]).Any(collections.MayRedeem);
    }
}
