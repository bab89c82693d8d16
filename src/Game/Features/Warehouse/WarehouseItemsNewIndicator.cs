/*
 * Shows on a MenuItem or IconButton how many stacks are marked new, and counts afresh at the start
 * and whenever the marks, the user data or the park change.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Features.Warehouse;

/// <summary>Counts the stacks that the player hasn't looked at yet, on the button that it stands in.</summary>
public sealed class WarehouseItemsNewIndicator : ViewModelBehavior
{
    public void Refresh()
    {
        // Counts stacks, not pieces. Without a warehouse the result is null, and the comparison
        // with 0 is false, so the badge is cleared just as it is at zero.
        var unseen = Services.GetService<IProductManager>().GetWarehouse()?.GetProducts().Count(static stack => stack.IsNew
            && !stack.ProductTemplate.Categories.Any(static category =>
                category is ProductCategory.Convertible or ProductCategory.Hidden or ProductCategory.EnclosureGround));
        var news = unseen > 0 ? $"{unseen}" : null;
        Object.Find<MenuItem>()?.News = news;
        Object.Find<IconButton>()?.News = news;
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<NewWarehouseItemsMessage>(_ => Refresh());
        ListenTo<UserDataReceivedMessage>(_ => Refresh());
        ListenTo<ParkSwitchedMessage>(_ => Refresh());
        Refresh();
    }
}
