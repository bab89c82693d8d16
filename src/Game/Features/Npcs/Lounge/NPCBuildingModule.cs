/*
 * Asks the guest manager afresh whenever it needs to know who has a gift, and stores no list.
 * UpdateSimulation shows or hides the pin by that answer; the pin and two of the buttons open the
 * guest window through a Navigate message, while the third leads through a confirmation to a paid
 * GrantAllNPCRewardsRequest. During construction there are neither buttons nor a gift pin.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Npcs.Views;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Npcs.Lounge;

/// <summary>Leads from the guest house to the list of guests, and says when one of them has a gift, wherever he is.</summary>
public sealed class NPCBuildingModule(BuildingDataProvider building, PinModule pins, IMessageBus bus)
    : IGameEntityModule, IContextMenuButtonProvider, IContextMenuProvider, IPinActionHandler, ISimulationListener
{
    /// <summary>It isn't swept over as the guests' own are: it opens a window.</summary>
    private readonly PinConfig giftPin = new("lounge_gift", PinBaseType.GreenPin) { IconName = Icons.NPC_GIFT, OffsetY = 72 };

    public GameEntity Owner { get; set; } = null!;

    public bool AvoidContextMenuWhenHandled => false;
    public Type ContextMenu => typeof(BuildingContextMenu);

    /// <summary>
    /// Covers guests in all parks and in the lounge. HasGift leaves out special guests and those
    /// without a cooldown.
    /// </summary>
    private static List<NPCDataProvider> GiftBearers =>
        [.. ServiceLocator.GetService<INPCManager>().NPCDataProviders.Where(static guest => guest.HasGift)];

    public IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        if (building.UnderConstruction) yield break;
        yield return new()
        {
            Icon = "icon_lounge_overview_menu", ToolTip = Loca.Get("building_npc_lounge_context_menu_overview"),
            ClickDelegate = _ => Open(UITab.NPC_OVERVIEW),
        };
        yield return new()
        {
            Icon = "icon_search_guest_menu", ToolTip = Loca.Get("building_npc_lounge_context_menu_search_guest"),
            ClickDelegate = _ => Open(UITab.NPC_SEARCH),
        };
        // Enabled is settled when the buttons are requested, so the list may have changed by the
        // time of the click.
        yield return new()
        {
            Icon = "icon_all_gifts_menu", ToolTip = Loca.Get("building_npc_lounge_context_menu_all_gifts"), Enabled = GiftBearers is not [],
            ClickDelegate = _ => OfferAllGifts(),
        };
    }

    public void CommitPinAction(PinConfig config)
    {
        if (config == giftPin) Open(UITab.NPC_SEARCH);
    }

    public void AdvanceSimulation(ParkState state) { }

    /// <summary>
    /// Runs with false too, which takes the pin away once the last gift is gone.
    /// </summary>
    public void UpdateSimulation() => pins.SetPin(giftPin, !building.UnderConstruction && GiftBearers is not []);

    private void Open(UITab tab) =>
        bus.Publish(new Navigate(this, typeof(NPCWindow), mode: WindowMode.None, windowAction: new NPCWindowAction(tab)));

    private void OfferAllGifts()
    {
        var payments = ServiceLocator.GetService<IPaymentManager>();
        // Fetched once for both requests below, and for all gifts together: the number of guests
        // doesn't change it.
        var price = payments.GetBuyOption("collect_all_npc_rewards");
        New().ShowConfirmationPopup(
            Loca.Get("popup_npc_lounge_collect_all_presents_title"), Loca.Get("popup_npc_lounge_collect_all_presents_text"),
            // Some may have been taken, and others come, while the player was asked.
            _ => payments.ExecuteRequest(New()), Icons.NPC_GIFT);

        // Each call reads the gift bearers again, as a request keeps the list it was given. With
        // three gifts at the question and four at the confirmation, the paid request takes four;
        // with none left, its IsStillPossible is false.
        GrantAllNPCRewardsRequest New() => new(new VOPrice(price.Amount, price.Currency), GiftBearers);
    }
}
