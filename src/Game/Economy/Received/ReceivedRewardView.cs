using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Crafting.Parts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Locks;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Economy.Received;

/// <summary>A reward that the player has got. A click on a product leads to where it is now, unless he is at a friend's.</summary>
public sealed class ReceivedRewardView : ViewModelBehavior
{
    public ActionViewModel Reward = null!;

    public void Show(IVisualizableAction reward) => Reward.Action = reward;

    [Operation]
    public void OnClick()
    {
        if (Reward.Action is not AddProductAction gift || !Services.GetService<IInstanceManager>().IsOwn) return;
        Object.FindAbove<ExternalRewardReceivedNotification>()!.Close();
        LeadTo(Services.GetService<IProductManager>().GetTemplate(gift.ProductId));
    }

    /// <summary>The warehouse lists neither parts nor what belongs to the card packs.</summary>
    private void LeadTo(IProductTemplate product)
    {
        if (product.Categories.Contains(ProductCategory.Convertible))
            FeatureLocks.Enter(this, UnlockableFeature.Trade, () => Bus.Publish(new Navigate(this, typeof(ProductPartsWindow))));
        else if (product.Categories.Contains(ProductCategory.Booster_Key) || product.Categories.Contains(ProductCategory.Hidden))
            FeatureLocks.Enter(this, UnlockableFeature.Booster, () => Open(ProductLockReason.Booster));
        else Open(ProductLockReason.Warehouse);

        void Open(ProductLockReason source) => Services.GetService<IProductManager>().OpenSource(source, product);
    }
}
