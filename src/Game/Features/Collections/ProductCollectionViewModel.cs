/*
 * Fills one row from a collection and the manager's state. Show takes a snapshot, so the row
 * follows later changes only when it is shown again. A click calls the window's Redeem with this
 * row, which reads Collection from it.
 */
using Halvorn.Core.DataBinding;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Features.Collections;

/// <summary>One collection in the list: its products, how far the player is, and its reward.</summary>
public class ProductCollectionViewModel : Component, IViewModel
{
    public Text Name = null!;
    public ListConfig Products = null!;
    public ProgressBar Progress = null!;
    public ActionViewModel Reward = null!;
    public Button RedeemButton = null!;
    public SceneObject Redeemed = null!;

    public IProductCollection? Collection { get; private set; }

    public void Show(IProductCollection collection)
    {
        var collections = ServiceLocator.GetService<IProductCollectionManager>();
        // Unknown progress is shown as nothing collected, for instance 0 of 5.
        var (collected, redeemed) = (collection.CollectedProductIds ?? [], collections.IsCollectionRedeemed(collection.Id));
        (Collection, Name.Content) = (collection, collection.Name);
        Products.Show(
            collection.ProductIds, (CollectedProductView view, string product) => view.Show(product, collected.Contains(product)));
        Progress.UpdateCurrentAndMaxAmount(collected.Count, collection.ProductIds.Count);
        Reward.Action = new[] { collection.Reward }.AsRewards().FirstOrDefault();
        (RedeemButton.Object.ActiveSelf, Redeemed.ActiveSelf) = (!redeemed, redeemed);
        // The button is visible until the reward is taken, but can be pressed only when the
        // manager allows it.
        RedeemButton.Interactable = collections.MayRedeem(collection);
    }

    /// <summary>
    /// Redeem is called by its name, so its parameter must go on accepting this row.
    /// </summary>
    [Operation]
    public void OnRedeemClicked() => Object.Call(nameof(ProductCollectionWindow.Redeem), this);
}
