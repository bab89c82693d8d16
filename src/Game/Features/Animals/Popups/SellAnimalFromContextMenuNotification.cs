using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Animals.Popups;

/// <summary>Lets the player sell an animal of the park or set it free. Either way it goes through the warehouse.</summary>
public class SellAnimalFromContextMenuNotification : AbstractNotification<SellAnimalFromContextMenuNotificationData>
{
    public ProductCardView CardView = null!;

    [Operation]
    public void Sell()
    {
        Close();
        Data.Animal.Sell();
    }

    [Operation]
    public void Free()
    {
        if (!IsOpen) return;
        var (item, plan) = (Data.Product.GetExtensionData<IShopItem>()!, Data.Product.GetExtensionData<IConstructionPlan>()!);
        IUserProduct? stack = null;
        using (Bus.Subscribe<GameEntityRemovedMessage>(removed => stack = removed.UserProduct))
            Data.Animal.CommitEntityRemoval(duplicateRemoval: false);
        if (stack is not null) new FreeAnimalCommand(item, plan, 1, stack).Execute();
        Close();
    }

    protected override void ProcessData(SellAnimalFromContextMenuNotificationData data)
    {
        CardView.SetData(data.Product, userProductInfo: data.Animal.GetUserProductInfo());
        CardView.PriceDisplayConfig.Price = null;
    }
}
