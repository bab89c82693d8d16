/*
 * Turns one park template into a card with icon, name, lock, price and one of two buttons. Setting
 * ParkTemplate runs Refresh, which asks ParkAccess for the state of the park and draws everything
 * from it. OnClick branches on the access stored by that Refresh, in an order that has to match
 * the one of the button's labels. After a purchase, Buy refreshes the card and has the map refresh
 * its buttons too.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Park.WorldMap;

/// <summary>Shows one park with its picture, and takes the player there, sells it to him or says what has to be done first.</summary>
public sealed class ParkTemplateInfoViewModel : ViewModelBehavior
{
    /// <summary>
    /// InfoButtonOnClick and the button's visibility both depend on this table, so one new entry is
    /// enough to give another kind of park its tip.
    /// </summary>
    private static readonly Dictionary<ParkType, string> ParkTypesWithTipId = new() { [ParkType.Rehab] = "tip_rehab_station_general" };

    /// <summary>
    /// Refresh fills this only when there is a park, so it must not be read before ParkTemplate has
    /// been checked. It holds the state of the last Refresh, not of the moment of the click.
    /// </summary>
    private ParkAccess access = null!;

    public Image ParkIcon = null!;
    public Text ParkName = null!, LockText = null!;
    public Text? Diary;
    public PriceDisplayConfig PriceDisplay = null!;
    public SceneObject LockContainer = null!, InfoButton = null!;
    public Button RedButton = null!, GreenButton = null!;

    public IParkTemplate? ParkTemplate
    {
        get;
        set
        {
            // Stored first, because Refresh reads the property. Setting the same park again works
            // its state out anew.
            field = value;
            Refresh();
        }
    }

    /// <summary>The map may open with a park before this has been in sight.</summary>
    private static IInstanceManager Instances => ServiceLocator.GetService<IInstanceManager>();

    [Operation]
    public void OnClick()
    {
        if (ParkTemplate is not { } park) return;
        // This check has to come first: without the house, Unlocked and TooEarly are false but
        // Available may be true, and the click would end in Buy.
        if (access.HouseMissing) LookForHouse(park.Type);
        else if (access.Unlocked) Travel(park);
        else if (access.TooEarly) return;
        else if (access.Available) Buy(park);
        else Services.GetService<ITaskManager>().ShowTaskPopup(Services.GetService<ITaskManager>().FindUnlockTask(park.Id));
    }

    [Operation]
    public void InfoButtonOnClick()
    {
        if (ParkTemplate is { } park && ParkTypesWithTipId.TryGetValue(park.Type, out var tip)) Bus.Publish(new ShowTipMessage(this, tip));
    }

    private void Refresh()
    {
        Object.ActiveSelf = ParkTemplate is not null;
        if (ParkTemplate is not { } park) return;
        access = ParkAccess.To(park);
        ParkIcon.ShowIcon($"icon_{park.Id}_cardimage");
        (ParkIcon.Grey, ParkName.Content) = (access.TooEarly, park.LocalizedName);
        Diary?.Content = Loca.Get($"{park.Id}_diary");
        InfoButton.ActiveSelf = ParkTypesWithTipId.ContainsKey(park.Type);

        // Available can also be true for a park that is unlocked or lacks its house, so both are
        // ruled out first. A park that comes too early shows its price although it can't be bought
        // yet.
        var forSale = !access.HouseMissing && !access.Unlocked && (access.TooEarly || access.Available);
        PriceDisplay.Price = forSale ? access.Price : null;
        (LockContainer.ActiveSelf, RedButton.Object.ActiveSelf, GreenButton.Object.ActiveSelf) =
            (access.TooEarly, access.TooEarly, !access.TooEarly);
        LockText.Content = $"{access.Price?.MinLevel}";
        RedButton.Label = Loca.Get("buy_locked_min_level");
        // There is nothing to travel to when the player is in a park of this kind already. Kinds
        // are compared here, not ids.
        GreenButton.Interactable = Instances.Current.ParkManager.ParkTemplate.Type != park.Type;
        GreenButton.Label = access switch
        {
            { HouseMissing: true } => Loca.Get("task_build_object_text", "identifier", park.Type.GetParkBuildingName()!),
            { Unlocked: true } => Loca.Get("building_transport_context_menu_switch"),
            { Available: true } => Loca.Get("buy"),
            _ => Loca.Get("region_unlock_required_text"),
        };
    }

    /// <summary>There he finds out what has happened meanwhile.</summary>
    private void Travel(IParkTemplate park) => Bus.Publish(SwitchToOwnParkMessage.WithNews(this, $"{park.Id}"));

    private void Buy(IParkTemplate park)
    {
        var request = new BuyParkRequest(park);
        // A sale may have ended since the map was opened.
        if (PriceDisplay.Price is { } shown) request.SelectPrice(shown);
        var bought = Services.GetService<IPaymentManager>().ExecuteRequest(request);
        Refresh();
        // The name matches the operation in WorldMapWindow, so a rename has to be made in both
        // places. It runs only after a successful purchase, while the card itself is refreshed
        // either way.
        if (bought) Object.Call("RefreshWorldMapButtons");
    }

    /// <summary>One in the warehouse only has to be placed. Houses never stand inside one another.</summary>
    private void LookForHouse(ParkType type)
    {
        var name = type.GetParkBuildingName()!;
        if (Instances.Current.ParkManager.ParkTemplate.Type.IsSpecial())
        {
            ShowPopup(Loca.Get("task_build_object_not_placable_description", "identifier", name), name);
            return;
        }
        var house = Services.GetService<IConstructionManager>().GetPlanForObject(type.GetParkBuildingIdentifier()!)!.ProductTemplate;
        // The last argument starts this whole search again, from the check for a special park on.
        // If Offer returns true, this call ends here and opens neither shop nor warehouse.
        if (OwnParkJourney.Offer(this, park => house.ParkTypes.Contains(park.Type), () => LookForHouse(type))) return;
        var product = house.Id;
        if (Services.GetService<IProductManager>().GetWarehouse().GetProductCount($"{product}") == 0)
            Services.GetService<IShopManager>().OpenShop(ShopWindowAction.At(product));
        else
            Bus.Publish(new Navigate(
                this, typeof(WarehouseWindow), mode: WindowMode.ShowAdvisor, windowAction: new WarehouseWindowAction { SearchId = product }));
    }
}
