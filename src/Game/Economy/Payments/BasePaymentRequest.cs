using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Economy.Payments;

/// <summary>
/// A command that costs something. It takes the price here and tells the server, which takes it too or refuses.
/// <code>
/// public sealed class HireRequest(IBasePrice price, Keeper keeper) : BasePaymentRequest(price)
/// {
///     public override string CommandName => "hire";
///     protected override void ExecuteCommand()
///     {
///         base.ExecuteCommand();
///         keeper.Hire();
///     }
/// }
/// var request = new HireRequest(price, keeper);
/// request.ShowConfirmationPopup(title, text, _ => payments.ExecuteRequest(request), "icon_employee");
/// </code>
/// </summary>
/// <param name="options">The player pays one of them, the first unless another one is selected.</param>
/// <param name="amount">How many times.</param>
public abstract class BasePaymentRequest(IReadOnlyList<IBasePrice> options, long amount = 1) : AbstractCommand
{
    private IBasePrice? price = options.FirstOrDefault();

    protected BasePaymentRequest(IBasePrice price, long amount = 1) : this([price], amount) { }

    public long Amount => amount;

    /// <summary>The price was taken here.</summary>
    public bool Paid { get; private set; }

    private static IBalanceProvider Balances => ServiceLocator.GetService<IBalanceProvider>();

    public void SelectPrice(IBasePrice selected) => price = selected;

    /// <summary>Asks the player, unless the price can't be paid anyway.</summary>
    /// <param name="title">What it is about.</param>
    /// <param name="content">What the player is asked.</param>
    /// <param name="onConfirmed">Called if the player agrees.</param>
    /// <param name="icon">Shown beside it.</param>
    /// <param name="onClose">Called in any case, at the end.</param>
    /// <param name="confirmTextKey">The words on the button.</param>
    /// <param name="toggleTitle">The words beside a toggle, if there is to be one.</param>
    /// <param name="toggleDefault">Whether it is on.</param>
    /// <param name="additionalFlags">When the popup may be shown although something is in its way.</param>
    public void ShowConfirmationPopup(
        string title, string content, NotificationDelegate onConfirmed, string icon, Action? onClose = null,
        string confirmTextKey = "alert_button_yes", string? toggleTitle = null, bool toggleDefault = false,
        PopupFlag additionalFlags = PopupFlag.Default)
    {
        if (ValidatePrice() != PaymentFailure.None)
        {
            onClose?.Invoke();
            return;
        }
        Bus.Publish(new ShowPopupMessage(
            this, typeof(StandardNotification), [new(Loca.Get(confirmTextKey), onConfirmed)],
            new PaymentStandardNotificationData
            {
                Title = title, Content = content, Icon = icon, Prices = [.. options.Select(option => option.Times(amount))],
                OnClose = _ => onClose?.Invoke(), ToggleTitle = toggleTitle, ToggleValue = toggleDefault, AdditionalFlags = additionalFlags,
            }));
    }

    /// <summary>Lets the player choose among the prices.</summary>
    public void ShowSelectFromMultiplePopup(string title, string text, Action onConfirmed, string icon) => Bus.Publish(new ShowPopupMessage(
        this, typeof(StandardNotification), [.. options.Select(option => new PriceNotificationButton(option, (_, selected) =>
        {
            SelectPrice(selected);
            onConfirmed();
        }))],
        new PaymentStandardNotificationData { Title = title, Content = text, Icon = icon }));

    /// <summary>Whether the player can pay. If not, a popup says why.</summary>
    public PaymentFailure ValidatePrice()
    {
        var failure = price is null ? PaymentFailure.NoPriceSelected
            : ServiceLocator.GetService<IUserLevelProvider>().Level!.Level < price.MinLevel ? PaymentFailure.Level
            : Balances.HasSufficientBalance(price, amount);
        if (failure != PaymentFailure.None) Bus.Publish(Explain(failure));
        return failure;
    }

    public override void ActionDone(ExecutionBatchResult result)
    {
        var response = PaymentResponse.Read(result.Data);
        if (response.Result == 0) Bus.Publish(new PaymentSuccessMessage(this, this));
        else TakeBack(response);
        OnPurchasePerformed(response);
    }

    protected sealed override void ValidateExecution()
    {
        if (ValidatePrice() == PaymentFailure.None) OnValidatePriceSuccess();
    }

    /// <summary>Ends in <see cref="AbstractCommand.ExecutionValidated"/>, or nothing happens.</summary>
    protected virtual void OnValidatePriceSuccess() => ExecutionValidated();

    protected override void ExecuteCommand()
    {
        Balances.PayPrice(price!, amount);
        Paid = true;
    }

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("price_payed", price!.Times(amount));

    /// <summary>The server has answered, with yes or no.</summary>
    protected virtual void OnPurchasePerformed(PaymentResponse response) { }

    /// <summary>Takes back what was paid for.</summary>
    /// <returns>False if that can't be done.</returns>
    protected virtual bool RevertExecution() => false;

    /// <summary>The server doesn't know of the deed. Where it can't be undone, a restart brings the server's state.</summary>
    private void TakeBack(PaymentResponse response)
    {
        var popup = Explain(response.ErrorReason, response.Exception);
        if (RevertExecution()) Balances.RefundPrice(price!, amount);
        else
        {
            ((StandardNotificationData)popup.Data).OnClose =
                _ => Bus.Publish(new TerminateGameMessage(this, TerminateError.ForceRestart, false));
        }
        Bus.Publish(popup);
    }

    private ShowPopupMessage Explain(PaymentFailure failure, string? reason = null) => failure switch
    {
        PaymentFailure.Level => new ShowErrorMessage(this, Loca.Get("purchase_fail_level")),
        PaymentFailure.Balance or PaymentFailure.BalancePremium or PaymentFailure.BalanceEvent or PaymentFailure.BalanceSeasonPass
            or PaymentFailure.MissingProducts => Balances.ShowInsufficientAlert(price!, amount, failure),
        _ => new ShowErrorMessage(this, reason ?? Loca.Get("purchase_fail_unknown")),
    };
}
