using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Buildings.Houses;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Popups;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Economy.Received;

/// <summary>Hands the player what he has bought as soon as the server tells of it, and lets him choose where there is a choice.</summary>
public sealed class ReceivedPayments(IMessageBus messageBus, IProductManager products, IInstanceManager instances)
    : InitializableService(messageBus)
{
    /// <summary>The server goes on telling of a payment until it has heard that the player has it.</summary>
    private readonly HashSet<MongoId> handled = [];

    private static VevAravivaZazozed Store => PublisherServices.GetService<VevAravivaZazozed>();

    /// <summary>Tells the player what he has got.</summary>
    /// <param name="onClose">Called when he has seen it.</param>
    public void Announce(
        IExternalRewardData reward, string title, string content, NotificationDelegate? onClose = null) => Bus.Show(new ShowPopupMessage(
        this, typeof(ExternalRewardReceivedNotification), [new(Loca.Get("alert_button_ok"), null)],
        new ExternalRewardReceivedNotificationData
        {
            ExternalRewardData = reward, Title = title, Content = ObstacleTo(reward.Actions) ?? content, OnClose = onClose,
            // He may have bought it in a window that is still open.
            AdditionalFlags = PopupFlag.NotDefaultInputMode,
        }));

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<ParkBackendSimulationMessage>(news => Receive(news.Simulation.Payments)));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() => handled.Clear();

    private void Receive(List<VOUserPayment>? payments)
    {
        foreach (var payment in payments ?? [])
        {
            if (!handled.Add(payment.Id)) continue;
            if (payment.Payed) Store.FirstPaymentItemManager.OnFpiReceived();
            // The season has its own way to show what has opened.
            if (IsOfSeason(payment)) continue;
            if (payment.PaymentItemChoices.Count < 2) Take(payment);
            else Offer(payment);
        }
    }

    private static bool IsOfSeason(VOUserPayment payment) => Store.GetPackageById(payment.PackageId)?.Category
        is PaymentItemCategory.seasonpasspremium or PaymentItemCategory.seasonpassvip;

    private void Offer(VOUserPayment payment) => Bus.Show(new ShowPopupMessage(
        this, typeof(ChoosePaymentRewardsNotification), null,
        new ChoosePaymentRewardsNotificationData { UserPayment = payment, OnClose = _ => Take(payment) }));

    private void Take(VOUserPayment payment)
    {
        var opensPiggyBank = payment is { Amount: 0, Actions: [OpenPiggyBankAction] };
        new FetchPaymentCommand(payment).Execute();
        if (!opensPiggyBank)
            Announce(payment, Loca.Get("popup_payment_successful_title"), Loca.Get("popup_payment_successful_content"));
    }

    /// <returns>What the player lacks to use the rewards, if anything.</returns>
    private string? ObstacleTo(IReadOnlyList<IAction> rewards) => ParkQuestion.Explain(rewards)
        ?? (rewards.OfType<AddProductAction>().Any(IsForHouse) && !HasHouse() ? Loca.Get("popup_payment_special_building_needed") : null);

    /// <summary>It has its place only in a park that is inside a building.</summary>
    private bool IsForHouse(AddProductAction reward) =>
        products.FindTemplate(reward.ProductId)?.ParkTypes is { Count: > 0 } parks && parks.All(static park => park.IsSpecial());

    private bool HasHouse() => instances.Current.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS)
        .Any(static building => building.GetModule<ISpecialParkTypeModule>() is not null);
}
