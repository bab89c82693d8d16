using Halvorn.Core.Service;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Features.Shop.Browsing;

/// <summary>Shows the way from the shop's first page to the open category.</summary>
public sealed class ShopCrumbs : ViewModelBehavior
{
    private ListConfig ListConfig => Object.Find<ListConfig>()!;

    public void UpdateCrumbs(IReadOnlyList<ShopCategoryHierarchy> path)
    {
        var park = ServiceLocator.GetService<IInstanceManager>().Current.ParkManager.ParkTemplate;
        var steps = path.Prepend(new(ShopCategory.All)).Index();
        ListConfig.Show(steps, (ShopCrumbViewModel crumb, (int Index, ShopCategoryHierarchy Node) step) =>
        {
            crumb.ShowPreArrow = step.Index > 0;
            crumb.SetData(step.Node, park);
            crumb.Toggle?.Set(step.Index == path.Count);
        });
    }
}
