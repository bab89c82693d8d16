using Halvorn.Core.DataBinding;
using Halvorn.Core.Service;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Features.Collections;

/// <summary>One product of a collection: in colour if the player has it, and otherwise ready to say where it is to be had.</summary>
public class CollectedProductView : Component, IViewModel
{
    public ProductImage ProductImage = null!;
    public SceneObject Tick = null!;

    private static IProductManager Products => ServiceLocator.GetService<IProductManager>();

    public void Show(string product, bool collected)
    {
        ProductImage.Product = Products.FindTemplate(product);
        (Tick.ActiveSelf, ProductImage.Image.Grey, ProductImage.Image.Alpha) = (collected, !collected, collected ? 1 : 0.7f);
    }

    [Operation]
    public void OnClick()
    {
        if (!Tick.ActiveSelf && ProductImage.Product is { } product) Products.ShowLockReason(Products.GetLockReason(product), product);
    }
}
