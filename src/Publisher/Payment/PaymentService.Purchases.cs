using System.Collections;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Timing;
using Marvet.Await;
using Marvet.Services.Savegame;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Marvet.Payment;

/// <content>The way of a purchase from the store to the payment server.</content>
public abstract partial class PaymentService
{
    /// <summary>Refused by the payment server. The store still knows them until it has given the money back.</summary>
    private readonly HashSet<string> refused = [];

    private Purchase? running;
    private Routine? settling;

    /// <summary>Until the payment server answers, or can't be reached.</summary>
    public bool IsPurchasing => running is not null;

    /// <summary>Something was paid that is still on its way.</summary>
    public bool HasUnconfirmed => customer is not null && kept.Unconfirmed.Exists(IsOfCustomer);

    /// <summary>Leads the player through the store. Listeners hear how it goes.</summary>
    public void Purchase(PaymentPackage? package)
    {
        var purchase = new Purchase(package);
        var obstacle = package is null ? PaymentErrorCode.UnknownPackage
            : !IsAvailable ? PaymentErrorCode.NotAvailable
            : IsPurchasing ? PaymentErrorCode.AlreadyRunning
            : default(PaymentErrorCode?);
        if (obstacle is { } reason)
        {
            Fail(purchase, reason, $"{reason}");
            return;
        }
        var player = customer!;
        running = purchase;
        Module.Listeners.Tell(listener => listener.OnPurchaseInitiated(purchase));
        Module.Store.Buy(package!).Await(
            result => OnStoreLeft(purchase, player, result),
            error => OnStoreLeft(purchase, player, new(StoreStatus.Failed, Message: error.Message)));
    }

    /// <summary>The run ends, and the store's sheet with it. A payment that is told later counts all the same.</summary>
    protected void LeaveStore()
    {
        if (running is { State: PurchaseState.Initiated }) running = null;
    }

    private void OnStoreLeft(Purchase purchase, string player, StoreResult result)
    {
        if (result.Status == StoreStatus.Payed)
        {
            OnPaid(purchase, player, result);
            return;
        }
        if (running == purchase) running = null;
        if (result.Status == StoreStatus.Failed) Fail(purchase, PaymentErrorCode.Store, result.Message);
        else
        {
            purchase.State = PurchaseState.Canceled;
            Module.Listeners.Tell(listener => listener.OnPurchaseCanceled(purchase));
        }
    }

    /// <summary>From here on the player has a right to the goods, whatever happens to the game.</summary>
    private void OnPaid(Purchase purchase, string player, StoreResult result)
    {
        var package = purchase.Package!;
        kept.Unconfirmed.Add(new(package.Identifier, result.TransactionId, result.Receipt, player));
        Save();
        (purchase.TransactionId, purchase.Receipt, purchase.State) = (result.TransactionId, result.Receipt, PurchaseState.Success);
        Module.Listeners.Tell(listener => listener.OnPurchaseSuccess(purchase));
        foreach (var report in PublisherServices.GetServices<IPurchaseReport>())
            report.AutoSendPurchase(result.TransactionId, package.Price, package.CurrencyCode);
        Settle();
    }

    /// <summary>Tells the payment server of all that this player has paid for, until it has heard. It books nothing twice.</summary>
    private void Settle()
    {
        foreach (var paid in Module.Store.GetUnconfirmed())
            if (!refused.Contains(paid.TransactionId) && !kept.Unconfirmed.Exists(entry => entry.TransactionId == paid.TransactionId))
                kept.Unconfirmed.Add(new(paid.Package!.Identifier, paid.TransactionId, paid.Receipt, customer!));
        StopRoutine(settling);
        settling = HasUnconfirmed ? StartRoutine(Settling()) : null;
    }

    private IEnumerator Settling()
    {
        for (var delay = ShortestDelay;; delay = Math.Min(2 * delay, LongestDelay))
        {
            foreach (var paid in kept.Unconfirmed.FindAll(IsOfCustomer))
            {
                var answer = Server.DirectPay(paid.PaymentId, paid.Package, paid.TransactionId, paid.Receipt).AsYield();
                yield return answer;
                var purchase = running?.TransactionId == paid.TransactionId ? running : Known(paid);
                if (purchase == running) running = null;
                if (Succeeds(answer, out var booked, out var failure)) OnSettled(purchase, paid, booked);
                else Note($"A purchase is still on its way: {failure}");
            }
            if (!HasUnconfirmed) yield break;
            yield return Wait.Seconds(delay);
        }
    }

    private void OnSettled(Purchase purchase, UnconfirmedPurchase paid, DirectPayResponse answer)
    {
        kept.Unconfirmed.Remove(paid);
        if (answer.Result)
        {
            Module.Store.Confirm(paid.TransactionId);
            Save();
            purchase.State = PurchaseState.Completed;
            Module.Listeners.Tell(listener => listener.OnPurchaseCompleted(purchase));
        }
        else
        {
            // Unconfirmed, the store gives the money back.
            refused.Add(paid.TransactionId);
            Save();
            Fail(purchase, PaymentErrorCode.Refused, answer.ErrorCode ?? "");
        }
    }

    private void Fail(Purchase purchase, PaymentErrorCode code, string message)
    {
        (purchase.State, purchase.Error) = (PurchaseState.Failed, new(code, message));
        Note($"A purchase has failed: {code} {message}");
        Module.Listeners.Tell(listener => listener.OnPurchaseFailed(purchase));
    }

    /// <summary>A purchase of an earlier run.</summary>
    private Purchase Known(UnconfirmedPurchase paid) => new(GetPackage(paid.Package) ?? new() { Identifier = paid.Package })
    {
        TransactionId = paid.TransactionId, Receipt = paid.Receipt, State = PurchaseState.Success,
    };

    private bool IsOfCustomer(UnconfirmedPurchase paid) => paid.PaymentId == customer;

    private static void Save()
    {
        try { PublisherServices.GetService<SerializationService>().SerializeGame(); }
        catch (Exception failure) { Log.Warning($"[{nameof(PaymentService)}] A purchase could not be noted: {failure.Message}"); }
    }
}
