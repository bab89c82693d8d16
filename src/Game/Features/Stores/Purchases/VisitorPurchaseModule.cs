/*
 * Follows one visitor's wish from the happy moment to the bubble that tells how it ended.
 * MoodChanged only sets a flag; the next UpdateSimulation asks the manager for a wish and keeps it
 * in currentPurchase. Others end the wish by marking it disposed, which a later UpdateSimulation
 * notices and passes to Tell. A click on the bubble then comes back through CommitPinAction.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rules.Stores;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Fennic.Features.Stores.Purchases;

/// <summary>Lets a visitor wish for something from the stores after a happy moment, and say in a bubble whether he got it.</summary>
public class VisitorPurchaseModule(
    VisitorData visitorData, PinModule pinModule, IVisitorPurchaseManager purchaseManager, IMessageBus messageBus,
    VisitorMoodModule moodModule) : IGameEntityModule, ISimulationListener, IPinActionHandler, IMoodChangedListener, IDisposable
{
    private const float BubbleSeconds = 3;

    /// <summary>
    /// Kept for the module's life, because CommitPinAction tells by comparison which of the two was
    /// clicked.
    /// </summary>
    private readonly PinConfig purchaseBubble = Bubble(PinBaseType.SpeechBubble), purchasedBubble = Bubble(PinBaseType.SpeechBubbleGreen);
    private IVisitorPurchase? currentPurchase;
    /// <summary>
    /// Outlives currentPurchase, which is already cleared when the player clicks the bubble.
    /// </summary>
    private StoreType lastPurchaseType;
    private bool checkForPurchase;

    public GameEntity Owner { get; set; } = null!;
    public VisitorData VisitorData => visitorData;

    /// <summary>
    /// A wish that is over counts as none here, even while the field still holds it for the next
    /// UpdateSimulation.
    /// </summary>
    public IVisitorPurchase? GetCurrentPurchase() => currentPurchase is { Dispose: false } ? currentPurchase : null;

    /// <summary>He has found no store for his wish.</summary>
    public void ExpirePurchase()
    {
        if (GetCurrentPurchase() is not VOVisitorPurchase wish) return;
        // Below one whole purchase the wish is kept and the mood stays, as ending it would take
        // the value under zero: 80 would become -20.
        if (purchaseManager.GetPurchaseValue(wish.PurchaseType) < Shopping.Purchase) return;
        // The command disposes the wish without setting Purchased, so Tell later picks the bubble
        // of an unmet need.
        new PurchaseExpiredCommand(wish, purchaseManager).Execute();
        moodModule.ChangeMood(MoodType.Unhappy, MoodReason.Store);
    }

    /// <summary>
    /// Once set, the flag survives later mood changes until UpdateSimulation uses it up. Happy
    /// moments during a wish do not count.
    /// </summary>
    public virtual void MoodChanged(MoodType newValue, bool visualized) =>
        checkForPurchase |= newValue == MoodType.Happy && visualized && currentPurchase is null;

    public virtual void AdvanceSimulation(ParkState state) { }

    /// <summary>
    /// A finished wish is told first, so a new one comes in a later call at the earliest. The flag
    /// is used up even if the manager has no free wish, and then it takes another happy moment.
    /// </summary>
    public virtual void UpdateSimulation()
    {
        if (currentPurchase is { Dispose: true } over) Tell(over);
        else if (currentPurchase is null && checkForPurchase)
            (checkForPurchase, currentPurchase) = (false, purchaseManager.AssignPurchaseWish(visitorData));
    }

    public virtual void CommitPinAction(PinConfig config)
    {
        var kind = lastPurchaseType.GetKey();
        if (config == purchasedBubble) Explain($"hint_purchased_{kind}_text", "popup_need_fulfilled_general_title", null);
        else if (config == purchaseBubble)
            Explain($"hint_purchase_{kind}_text", "popup_need_general_title", [new(Loca.Get("button_to_shop"), static _ =>
                ServiceLocator.GetService<IShopManager>().OpenShop(new ShopWindowAction([ShopCategory.Shop])))]);

        void Explain(string text, string title, NotificationButton[]? buttons) =>
            messageBus.Show(new ShowTextMessage(this, Loca.Get(text), Loca.Get(title), config.IconName, buttons));
    }

    public virtual void Dispose()
    {
        // Without this the wish would stay bound to a visitor who is gone, and nobody else could
        // be given it.
        purchaseManager.UnassignPurchaseWish(visitorData);
        (currentPurchase, checkForPurchase) = (null, false);
    }

    private void Tell(IVisitorPurchase over)
    {
        var bubble = over.Purchased ? purchasedBubble : purchaseBubble;
        (bubble.IconName, lastPurchaseType, currentPurchase) = (over.PurchaseType.GetIconName(), over.PurchaseType, null);
        // The wish is cleared by now, so hiding bubbles does not keep the visitor from wishing
        // again.
        if (!ServiceLocator.GetService<ISettingsManager>().Settings.HideVisitorBubbles) pinModule.ShowPin(bubble);
    }

    private static PinConfig Bubble(PinBaseType look) =>
        new("purchase_bubble", look, BubbleSeconds) { RemoveOnClick = false, Depth = 3 };
}
