/*
 * Plays a store in which a purchase is decided by a preference or by the player's choice in a
 * popup. Buy returns an awaitable that the decision completes, at once or when the popup is
 * answered. A paid purchase gets a new transaction id and stays in the unconfirmed list until
 * Confirm is called with that id. The list is kept in memory only, so it ends with this object.
 */
using System.Globalization;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Ui.Popups;
using Marvet.Await;
using Marvet.Payment;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>A store in which no money moves. It says so, and lets the player choose how his purchase ends.</summary>
/// <param name="nameOf">Gives the player's word for a package.</param>
public sealed class DebugStore(Func<string, string> nameOf) : IStoreAdapter
{
    /// <summary>The preference that answers in the player's place: "pay", "cancel" or "fail".</summary>
    public const string Mode = "debug_store_mode";

    private readonly List<Purchase> unconfirmed = [];

    /// <summary>
    /// An empty list of packages counts as a failure. The message is the name of the enum value,
    /// which is what ThrowPaymentError in the payment service looks for.
    /// </summary>
    public IAwaitable Initialize(IReadOnlyList<PaymentPackage> packages) => packages.Count > 0
        ? new CompletedAwaitable<bool>(true)
        : new FaultedAwaitable<bool>(new InvalidOperationException($"{StoreInitializationError.NoPackages}"));

    /// <summary>
    /// A price of 4.5 in EUR reads "4.50 EUR" or "4,50 EUR", depending on the current culture.
    /// </summary>
    public string GetPriceString(PaymentPackage package) => package.Price == 0
        ? Loca.Get("debug_store_free")
        : string.Create(CultureInfo.CurrentCulture, $"{package.Price:0.00} {package.CurrencyCode}");

    public IAwaitable<StoreResult> Buy(PaymentPackage package)
    {
        var answer = new BasicAwaitable<StoreResult>();
        // Any word but the three below, such as "ask", opens the popup.
        switch (World.Current.System<Preferences>().Text(Mode, "ask"))
        {
            case "pay": Pay(); break;
            case "cancel": Answer(new(StoreStatus.Canceled)); break;
            case "fail": Fail(); break;
            default: Ask(); break;
        }
        return answer;

        void Ask() => ServiceLocator.GetService<IMessageBus>().Show(new ShowPopupMessage(
            this, typeof(StandardNotification),
            [
                new(Loca.Get("debug_store_pay"), _ => Pay(), NotificationButtonType.Positive),
                new(Loca.Get("debug_store_cancel"), null),
                new(Loca.Get("debug_store_fail"), _ => Fail(), NotificationButtonType.Negative),
            ],
            new PaymentStandardNotificationData
            {
                Title = Loca.Get("debug_store_title"), Icon = "icon_shop",
                Content = Loca.Get("debug_store_text", "package", nameOf(package.Identifier), "price", GetPriceString(package)),
                OnClose = _ => Answer(new(StoreStatus.Canceled)),
            }));

        void Pay()
        {
            var paid = new Purchase(package) { TransactionId = $"{Guid.NewGuid()}", Receipt = "debug" };
            // Listed before the answer goes out, so that a caller who goes on at once and confirms
            // the id finds it here.
            unconfirmed.Add(paid);
            Answer(new(StoreStatus.Payed, paid.TransactionId, paid.Receipt));
        }

        void Fail() => Answer(new(StoreStatus.Failed, Message: "The player has wished it."));

        // Whatever is chosen, the sheet closes at last.
        void Answer(StoreResult result)
        {
            // Only the first result counts. After Pay has answered with Payed, the Canceled from
            // OnClose is dropped; if the popup closes without a choice, that Canceled is the
            // result.
            if (!answer.IsCompleted) answer.SetResult(result);
        }
    }

    public void Confirm(string transactionId) => unconfirmed.RemoveAll(paid => paid.TransactionId == transactionId);

    public IReadOnlyList<Purchase> GetUnconfirmed() => unconfirmed;
}
