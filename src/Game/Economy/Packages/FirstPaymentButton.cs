using Halvorn.Core.Messages;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Popups;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>Tells of the present that comes with the first purchase, unless others call for attention already.</summary>
public sealed class FirstPaymentButton : EyeCatcher
{
    private const int MostOthers = 1;

    private readonly HashSet<object> others = [];
    private MessageSubscriptionToken? counting;

    protected override bool MayShow => Item is { } item && !FirstPaymentItemManager.IsReceived(item) && others.Count <= MostOthers
        && Services.GetService<IVisitorManager>().CurrentVisitors >= Const.Get("first_payment_item_min_visitor_count");

    protected override long? SecondsLeft => Item?.EndDate?.GetRemainingSeconds();

    private static VevAravivaZazozed Store => PublisherServices.GetService<VevAravivaZazozed>();
    private static VOFirstPaymentItem? Item => Store.FirstPaymentItemManager.CurrentItem;

    public override void OnClick() => Bus.Show(new ShowPopupMessage(
        this, typeof(FirstPaymentItemNotification), [new(Loca.Get("alert_button_premium_shop"), static _ => Store.OpenPaymentWindow())],
        new FirstPaymentItemNotificationData { Item = Item! }));

    /// <summary>When the row comes back into sight, the others have come and gone before this listens to anything.</summary>
    protected override void OnAwake() => counting = Bus.Subscribe<ToggleEyeCatcherMessage>(message =>
    {
        if (message.Sender == this) return;
        if (message.Visible) others.Add(message.Sender!);
        else others.Remove(message.Sender!);
    });

    protected override void Dipose() => counting?.Dispose();
}
