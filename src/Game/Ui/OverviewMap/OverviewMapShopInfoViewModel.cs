/*
 * Fills the box for a ticket office or a store. Setting Entity looks up both modules and passes
 * them to Refresh, which hides the box if neither is there and otherwise reads the till, the path
 * connection, the product and the upgrades.
 */
using Halvorn.Core.Entities;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Stores;
using Halvorn.Fennic.Features.TicketOffice;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Rules.Stores;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>Shows a store or the entrance with what is in its till.</summary>
public sealed class OverviewMapShopInfoViewModel : ViewModelBehavior
{
    public Image ShopImage = null!, CurrencyImage = null!;
    public Text ShopName = null!, Coins = null!, Upgrades = null!;

    /// <summary>No visitor can walk there.</summary>
    public SceneObject RedBorder = null!;

    /// <summary>
    /// The values are read once, on setting. To show a changed till, set the entity again.
    /// </summary>
    public GameEntity? Entity
    {
        get;
        set
        {
            field = value;
            Refresh(value?.GetModule<TicketOfficeModule>()?.TicketOfficeData, value?.GetModule<StoreModule>());
        }
    }

    [Operation]
    public void FocusCameraOnShop() => Object.Call("JumpToCell", Entity!.Spatial.CenterCell);

    private void Refresh(VOTicketOffice? office, StoreModule? store)
    {
        Object.ActiveSelf = office is not null || store is not null;
        // From here on one of the two modules exists, and so does Entity; the null-forgiving marks
        // below rely on it.
        if (!Object.ActiveSelf) return;
        var (money, most) = office is not null ? ((long)office.Money, office.MaxMoney) : ((long)store!.Money, store.MoneyCap);
        Coins.Content = $"{StringUtils.FormatNumber(money)} / {StringUtils.FormatNumber(most)}";
        // For a store TakesOneMore decides, not a comparison with the cap; a ticket office is full
        // when its money equals its maximum.
        var isFull = store is not null ? !store.TakesOneMore() : money == most;
        CurrencyImage.ShowIcon(isFull ? Icons.ICON_MONEY_CAP : Icons.CURRENCY_DEFAULT);
        RedBorder.ActiveSelf = store is not null && Entity!.GetModule<IPathConnectionModule>() is { IsConnected: false };
        var product = Entity!.ProductOfBuilding();
        ShopImage.ShowIcon(product.Skin);
        ShopName.Content = ProductUtils.GetTranslation(product);
        Upgrades.Content = Entity!.GetModule<UpgradeModule>() is { } upgrades ? $"{upgrades.CurrentStage} / {upgrades.Templates.Count()}" : "";
    }
}
