using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Economy.Received;

/// <summary>A reward that the player has got. A click on a product leads to it in the warehouse.</summary>
public sealed class ReceivedRewardView : ViewModelBehavior
{
    public ActionViewModel Reward = null!;

    public void Show(IVisualizableAction reward) => Reward.Action = reward;

    [Operation]
    public void OnClick()
    {
        if (Reward.Action is not AddProductAction product) return;
        Bus.Publish(new CloseCurrentPopupMessage(this));
        Bus.Publish(new Navigate(this, typeof(WarehouseWindow), windowAction: new WarehouseWindowAction { SearchId = product.ProductId }));
    }
}
