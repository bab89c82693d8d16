using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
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
/// <param name="prices">The player pays one of them, the first unless another one is selected. They are read when first needed.</param>
/// <param name="amount">How many times.</param>
public abstract class BasePaymentRequest(IEnumerable<IBasePrice> prices, long amount = 1) : AbstractCommand
{
    /// <summary>None if it was bought without a question.</summary>
    private EpochTime? asked;

    /// <summary>Those of the question. Who can't pay is told so in the same place.</summary>
    private PopupFlag flags;

    protected BasePaymentRequest(IBasePrice? price, long amount = 1) : this(price is null ? [] : [price], amount) { }

    /// <param name="price">For one that can change while the player is asked. It is read again when he has answered.</param>
    /// <param name="amount">How many times.</param>
    protected BasePaymentRequest(Func<IBasePrice?> price, long amount = 1) : this(Read(price), amount) { }

    public IReadOnlyList<IBasePrice> PriceOptions => field ??= [.. GetPriceOptions()];

    /// <summary>Of one piece.</summary>
    public IBasePrice? SelectedPrice
    {
        get => field ?? PriceOptions.FirstOrDefault();
        private set;
    }

    public long Amount { get; protected set; } = amount;

    /// <summary>All that was taken here; none before that, and none once it has been given back.</summary>
    public IBasePrice? PaidPrice { get; private set; }

    /// <summary>A player who is short of diamonds is taken to where they are sold, without a popup in between.</summary>
    public bool OpenPremiumShopOnShortage { get; protected init; }

    protected static IBalanceProvider BalanceProvider => ServiceLocator.GetService<IBalanceProvider>();
    protected static IUserLevelProvider UserLevelProvider => ServiceLocator.GetService<IUserLevelProvider>();

    public void SelectPrice(IBasePrice price) => SelectedPrice = price;

    /// <summary>Asks the player, unless the price can't be paid anyway.</summary>
    /// <param name="title">What it is about.</param>
    /// <param name="content">What the player is asked.</param>
    /// <param name="onConfirmed">Called if the player agrees.</param>
    /// <param name="icon">Shown beside it.</param>
    /// <param name="onClose">Called in any case, at the end.</param>
    /// <param name="confirmTextKey">The words on the button.</param>
    /// <param name="showToggle">Whether there is a toggle.</param>
    /// <param name="toggleDefault">Whether it is on.</param>
    /// <param name="toggleTitle">The words beside it.</param>
    /// <param name="additionalFlags">When the popup may be shown although something is in its way.</param>
    public void ShowConfirmationPopup(
        string title, string content, NotificationDelegate onConfirmed, string icon, Action? onClose = null,
        string confirmTextKey = "alert_button_yes", bool showToggle = false, bool toggleDefault = false, string? toggleTitle = null,
        PopupFlag additionalFlags = PopupFlag.Default)
    {
        flags = additionalFlags;
        if (ValidatePrice() != PaymentFailure.None)
        {
            onClose?.Invoke();
            return;
        }
        asked = EpochTime.NOW();
        Bus.Show(new ShowPopupMessage(
            this, typeof(StandardNotification), [new(Loca.Get(confirmTextKey), onConfirmed)],
            new PaymentStandardNotificationData
            {
                Title = title, Content = content, Icon = icon,
                Prices = [.. PriceOptions.SelectMany(option => new PriceAmount(option, Amount).Parts)],
                ToggleTitle = showToggle ? toggleTitle ?? "" : null, ToggleValue = toggleDefault,
                OnClose = _ => onClose?.Invoke(), AdditionalFlags = additionalFlags,
            }));
    }

    /// <summary>Lets the player choose among the prices.</summary>
    public void ShowSelectFromMultiplePopup(string title, string text, Action onConfirmed, string icon) => Bus.Show(new ShowPopupMessage(
        this, typeof(PaymentSelectPriceNotification), null,
        new PaymentSelectPriceNotificationData
        {
            Title = title, Content = text, Icon = icon, PriceOptions = [.. PriceOptions.Select(option => new PriceAmount(option, Amount))],
            OnConfirmed = chosen =>
            {
                SelectPrice(((PriceAmount)chosen).Price);
                onConfirmed();
            },
        }));

    /// <summary>Whether the player can pay. If not, he is shown why.</summary>
    public virtual PaymentFailure ValidatePrice()
    {
        var failure = SelectedPrice is not { } price ? PaymentFailure.NoPriceSelected
            : UserLevelProvider.Level!.Level < price.MinLevel ? PaymentFailure.Level
            : BalanceProvider.HasSufficientBalance(price, Amount);
        if (failure != PaymentFailure.None) ShowFailure(failure);
        return failure;
    }

    public override void ActionDone(ExecutionBatchResult result)
    {
        var response = PaymentResponse.Read(result.Data);
        if (response.Result == 0) Bus.Publish(new PaymentSuccessMessage(this, this));
        else TakeBack(response);
        OnPurchasePerformed(response);
    }

    /// <summary>For a request whose prices depend on more than its constructor knows.</summary>
    protected virtual IEnumerable<IBasePrice> GetPriceOptions() => prices;

    /// <summary>What it costs when the player has agreed. For a request that was given the price that he has seen.</summary>
    protected virtual IEnumerable<IBasePrice> PricesNow => GetPriceOptions();

    /// <summary>The player pays today's price, unless that is more than he has agreed to.</summary>
    protected override void ValidateExecution()
    {
        if (SelectedPrice is { } agreed)
        {
            List<IBasePrice> today = [.. PricesNow];
            if (today.Find(price => CompositePaymentValidator.IsWithin(price, agreed)) is { } price) SelectPrice(price);
            else if (today is [] || !StillHolds(agreed))
            {
                TellThatItIsTooLate(today is [] ? WordsIfTooLate : "price_has_risen");
                return;
            }
        }
        if (ValidatePrice() == PaymentFailure.None) OnValidatePriceSuccess();
    }

    /// <summary>Ends in <see cref="AbstractCommand.ExecutionValidated"/>, or nothing happens.</summary>
    protected virtual void OnValidatePriceSuccess() => ExecutionValidated();

    protected override void ExecuteCommand()
    {
        PaidPrice = new PriceAmount(SelectedPrice!, Amount).Total;
        BalanceProvider.PayPrice(SelectedPrice!, Amount);
    }

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("price_payed", PaidPrice);

    /// <summary>The server has answered, with yes or no.</summary>
    protected virtual void OnPurchasePerformed(PaymentResponse response) { }

    /// <summary>Takes back what was paid for.</summary>
    /// <returns>False if that can't be done.</returns>
    protected virtual bool RevertExecution() => false;

    /// <summary>Gives back what was paid, once.</summary>
    protected void RefundPrice()
    {
        if (PaidPrice is not { } paid) return;
        PaidPrice = null;
        BalanceProvider.RefundPrice(paid);
    }

    /// <summary>Tells the player why nothing happens.</summary>
    protected void ShowFailure(PaymentFailure failure)
    {
        var shopOpens = OpenPremiumShopOnShortage && failure == PaymentFailure.BalancePremium && LacksDiamonds()
            && ServiceLocator.GetService<IPaymentManager>().Shops.Open(CurrencyShop.Premium);
        if (shopOpens) return;

        var popup = Explain(failure);
        ((BaseNotificationData)popup.Data).AdditionalFlags |= flags;
        Bus.Show(popup);
    }

    private static IEnumerable<IBasePrice> Read(Func<IBasePrice?> price)
    {
        if (price() is { } now) yield return now;
    }

    /// <summary>A sale that ended while the player was asked is still his for a while.</summary>
    private bool StillHolds(IBasePrice agreed) =>
        agreed.Discounted && asked is not null && EpochTime.NOW() - asked < AgreedPrice.HoldsFor.TotalSeconds;

    private bool LacksDiamonds() => CompositePaymentValidator.PartsOf(new PriceAmount(SelectedPrice!, Amount))
        .FirstOrDefault(static part => BalanceProvider.HasSufficientBalance(part) != PaymentFailure.None)
        is IPrice { Currency: Currency.Premium };

    /// <summary>The server doesn't know of the deed. Where it can't be undone, a restart brings the server's state.</summary>
    private void TakeBack(PaymentResponse response)
    {
        var popup = Explain(response.ErrorReason, response.Exception);
        if (RevertExecution()) RefundPrice();
        else
        {
            ((StandardNotificationData)popup.Data).OnClose =
                _ => Bus.Publish(new TerminateGameMessage(this, TerminateError.ForceRestart, false));
        }
        Bus.Show(popup);
    }

    private ShowPopupMessage Explain(PaymentFailure failure, string? reason = null) => failure switch
    {
        PaymentFailure.Level => new ShowErrorMessage(this, Loca.Get("purchase_fail_level")),
        PaymentFailure.Balance or PaymentFailure.BalancePremium or PaymentFailure.BalanceEvent or PaymentFailure.BalanceSeasonPass
            or PaymentFailure.MissingProducts => BalanceProvider.ShowInsufficientAlert(SelectedPrice!, Amount, failure),
        _ => new ShowErrorMessage(this, reason ?? Loca.Get("purchase_fail_unknown")),
    };
}
