/*
 * Fills the list with one crumb for each step of the given path, led by ShopCategory.All.
 */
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
        // An empty path still leaves All, a single crumb that is switched on and has no arrow.
        ShopCategoryHierarchy[] steps = [new(ShopCategory.All), .. path];
        ListConfig.Show(steps, (ShopCrumbViewModel crumb, ShopCategoryHierarchy step) =>
        {
            // Set before SetData, whose refresh reads it.
            crumb.ShowPreArrow = step != steps[0];
            crumb.SetData(step, park);
            crumb.Toggle?.Set(step == steps[^1]);
        });
    }
}
