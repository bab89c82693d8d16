using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Features.Collections;

/// <summary>Counts the collections of a category whose reward waits for the player.</summary>
public class ProductCollectionNewIndicator : ViewModelBehavior
{
    public Text NewText = null!;

    /// <summary>Is there while the count is above zero.</summary>
    public SceneObject ImageBase = null!;

    /// <summary>The nearest one above, unless it is told another.</summary>
    public ProductCollectionCategoryFilter CategoryFilter { get => field ??= Object.FindAbove<ProductCollectionCategoryFilter>()!; set; }

    protected override void Init()
    {
        base.Init();
        ListenTo<ProductCollectionFilterChangedMessage>(message => Refresh(message.FilteredTypes));
        Refresh([Services.GetService<IInstanceManager>().Current.ParkManager.ParkData!.ParkType]);
    }

    private void Refresh(IReadOnlyList<ParkType> parkTypes)
    {
        var collections = Services.GetService<IProductCollectionManager>();
        var count = collections.GetCollections(parkTypes).Count(collection =>
            collection.Category == CategoryFilter.Filter && collections.MayRedeem(collection));
        (NewText.Content, ImageBase.ActiveSelf) = ($"{count}", count > 0);
    }
}
